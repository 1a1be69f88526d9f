import { GoogleAnalytics } from '@mobile/ondra-br-common-components';
import { QueryClient } from '@tanstack/react-query';
import { createControllers } from '../data/controllers';
import { periodLabel } from '../dates/periods';
import { createUserLists } from '../lists/user-lists';
import type { ISalesRecord } from '../records';
import type { ComparisonFlags, FilterType, SalesSettings } from '../settings';
import { storedHistory } from '../storage/history';
import { LABEL_KEYS } from '../texts/locales';
import { i18 } from '../texts/look-up';
import { createSalesState, itemsPerPage, type SalesState, type SalesValues } from './sales-state';

export const PLACEHOLDER_MS = 1000;

type Update<Value> = Value | ((before: Value) => Value);

const createSetter =
  <Name extends keyof SalesValues>(state: SalesState, name: Name) =>
  (next: Update<SalesValues[Name]>) =>
    state.set({
      [name]:
        typeof next === 'function'
          ? (next as (before: SalesValues[Name]) => SalesValues[Name])(state.get()[name])
          : next,
    } as Partial<SalesValues>);

/**
 * What lasts as long as a sales module is open: its state, its figures, and what screens can do to both (`actions`).
 * The login is another matter.
 */
export function createSession(settings: SalesSettings) {
  const { env, dates } = settings;
  const state = createSalesState(settings);
  const client = new QueryClient();
  const translate = i18(settings.texts, env.country);
  const labels = (keys: Record<number, string>): Record<number, string> =>
    Object.fromEntries(Object.entries(keys).map(([code, key]) => [code, translate(key) ?? '']));

  const dateLabel = (type: FilterType) =>
    periodLabel(dates.getPeriodTexts[type](), state.get().filters.all.isMonth);

  /** Chooses what the figures are compared with, and `handleComparationDate` their period: other apps know both so. */
  const handleFilterDate = (type: FilterType) =>
    state.set({ checkDate: { type, isDateComparison: type === 'dap', label: dateLabel(type) } });

  // Only the online services start with the month. There other apps expect `checkDate` to have its label from the start,
  // and in the online sales only after a choice.
  if (settings.filters.isMonthAtFirst) handleFilterDate(state.get().checkDate.type);

  const setFilters = createSetter(state, 'filters');

  const actions = {
    envs: env,
    itemsPerPage,
    _translate: translate,
    seeByLabels: labels(LABEL_KEYS.seeBy),
    orderByLabels: labels(LABEL_KEYS.orderBy),
    storeByLabels: labels(LABEL_KEYS.storeBy),
    visionTypesLabels: labels(LABEL_KEYS.visionTypes),
    typeSalesOptions: settings.filters.saleTypeLabels.map((label) => ({ label })),

    // `SalesValues` says what each of these members holds.
    setFilters,
    setComparation: createSetter(state, 'comparation'),
    setLoading: createSetter(state, 'loading'),
    setCountPagination: createSetter(state, 'countPagination'),
    setSearchInput: createSetter(state, 'searchInput'),
    setBreadCrumbs: createSetter(state, 'breadCrumbs'),
    setSectorId: createSetter(state, 'sectorId'),
    setStoreId: createSetter(state, 'storeId'),
    setFlagId: createSetter(state, 'flagId'),
    setModal: createSetter(state, 'modal'),
    setHashList: createSetter(state, 'hashList'),
    setCustomProductListArray: createSetter(state, 'customProductListArray'),
    setActiveModeCreateList: createSetter(state, 'activeModeCreateList'),
    setProduct: createSetter(state, 'product'),

    /** Tells the reports what the user opened. */
    analytics(view?: string) {
      if (!view) return;
      // For developers, who don't see the reports.
      console.log(view);
      void GoogleAnalytics.setLogEvent(
        `${settings.analyticsPrefix}${view.toUpperCase()}`,
        'CLICK',
        '',
      );
    },

    /**
     * `saveAllCtx` and `fetchAllHistoryContext` keep for other apps which banner, region, store… was opened last in
     * each context.
     */
    saveAllCtx: async ({ ctx, id }: { ctx: string; id?: number | string }): Promise<void> =>
      void (await storedHistory.save({ ctx, id: Number.parseInt(String(id), 10) })),

    fetchAllHistoryContext: async (): Promise<void> =>
      state.set({ histContext: await storedHistory.read() }),

    handleFilterDate,

    /** Switches between the day and the month so far. */
    handleComparationDate(isMonth: boolean) {
      setFilters((before) => ({ ...before, all: { ...before.all, isMonth } }));
      const { checkDate } = state.get();
      state.set({ checkDate: { ...checkDate, label: dateLabel(checkDate.type) } });
    },

    /** After a failure, the lists from before stay. */
    async getCustomLists(): Promise<void> {
      state.set({ customListsStatus: undefined });
      const { success, data } = await settings.userListCalls.fetchCustomProductList({ envs: env });
      state.set({ customListsStatus: success, ...(success && { customLists: data }) });
    },

    /** Once no product is left, the picking ends. What the user has picked meanwhile stays. */
    unpick(products: ISalesRecord[]) {
      const { customProductListArray: allPicked } = state.get();
      const left = allPicked.filter((row) => !products.includes(row));
      state.set({ customProductListArray: left, activeModeCreateList: left.length > 0 });
    },

    /**
     * Shows placeholders for a moment, so that users see that their tap has worked. By the returned function other apps
     * may keep them.
     */
    simulateReload(): () => void {
      state.set({ loading: true });
      const timer = setTimeout(() => state.set({ loading: false }), PLACEHOLDER_MS);
      return () => clearTimeout(timer);
    },
  };

  return {
    settings,
    state,
    client,
    actions,
    userLists: createUserLists(settings.userListCalls),
    controllers: createControllers(settings, state, client),
    /**
     * The entries of the period's choice. A tap on "Comparação dia" sets `checkDate` to "daps", and marks the entry by
     * `comparation.day`.
     */
    periodOptionsFor: (selected: ComparisonFlags) =>
      dates.periodOptions.map(({ label, type, markedBy }) => ({
        label: translate(label) ?? '',
        selected: selected[markedBy],
        onChange: () => {
          handleFilterDate(type);
          state.set({
            comparation: { date: false, day: false, month: false, [markedBy]: true },
          });
        },
      })),
    /**
     * The position of the module's first screen in the browser's history. None if the module was opened by a deeper
     * address.
     */
    homeHistoryIndex: undefined as number | undefined,
  };
}

export type Session = ReturnType<typeof createSession>;
