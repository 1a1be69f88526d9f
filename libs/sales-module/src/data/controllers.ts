import type { QueryClient } from '@tanstack/react-query';
import type { DataKey } from '../contexts/screen-contexts';
import { formatterSales } from '../figures/format-sales';
import type { ISalesAggregate, ISalesController } from '../records';
import type { Place, SalesFacts, SalesSettings, ScopeIds } from '../settings';
import type { SalesState } from '../state/sales-state';

interface Loaded {
  success: boolean;
  rows: ISalesAggregate[];
  /** What had been chosen when it was asked. */
  asked: string;
  search?: string;
}

/** For every hook that loads figures. A phone that only seems offline asks all the same. */
export const SWRConfigs = {
  staleTime: 5000,
  retry: 3,
  retryDelay: 2000,
  refetchOnReconnect: 'always',
  refetchOnWindowFocus: false,
  networkMode: 'always',
  // Every answer has new figures: looking for those that stayed takes longer than drawing them.
  structuralSharing: false,
} as const;

const NOT_WANTED: ISalesController = {
  isLoading: false,
  isValidating: false,
  update: async () => {},
};

export function factsOf(state: SalesState, place: Place): SalesFacts {
  const { initStateRouter, checkDate, modal, ...values } = state.get();
  return {
    ...place,
    entry: initStateRouter,
    filters: values.filters,
    filterType: checkDate.type,
    comparation: values.comparation,
    flagId: values.flagId,
    sectorId: values.sectorId,
    hashList: values.hashList,
    searchInput: values.searchInput,
    countPagination: values.countPagination,
    isStoreChoiceOpen: modal.show && modal.index === 12,
  };
}

/** The module's data sets: which are wanted at a place, what they hold, and how they ask. */
export function createControllers(
  { dataSets }: SalesSettings,
  state: SalesState,
  client: QueryClient,
) {
  const cached = new Map<string, { inputs: unknown[]; controller: ISalesController }>();
  let planned: { values: unknown; place: Place; facts: SalesFacts; plan: Plan } | undefined;
  type Plan = Partial<Record<string, ScopeIds>>;

  function planAt(place: Place) {
    const values = state.get();
    if (planned?.values !== values || planned.place !== place) {
      const facts = factsOf(state, place);
      planned = { values, place, facts, plan: dataSets.plan(facts) };
    }
    return planned;
  }

  const queryKey = (name: string, ids: ScopeIds) => [dataSets.key(name, ids)];

  const chosenNow = (name: string, ids: ScopeIds, place: Place) =>
    JSON.stringify(dataSets.question(name, ids, factsOf(state, place)).chosen);

  /** Also for what is on its way already: the newest choice is the one that stays. */
  async function update(key: string[]): Promise<void> {
    const filter = { queryKey: key, exact: true };
    const now = client.getQueryState(key);
    if (now?.fetchStatus === 'fetching' && now.data === undefined) {
      await client.refetchQueries(filter);
    }
    await client.refetchQueries(filter);
  }

  function controllerOf(name: string | undefined, place: Place): ISalesController {
    const { plan, facts } = planAt(place);
    const ids = name === undefined ? undefined : plan[name];
    if (name === undefined || ids === undefined) return NOT_WANTED;
    const key = queryKey(name, ids);
    const now = client.getQueryState<Loaded>(key);
    const { context, isSector, isProduct } = dataSets.question(name, ids, facts);
    const { seeBy, orderBy } = facts.filters[context];
    const inputs = [key[0], now?.data, now?.fetchStatus, now?.error, seeBy, orderBy];
    const known = cached.get(name);
    if (known?.inputs.every((input, place) => input === inputs[place])) return known.controller;
    const hasAnswer = now?.data !== undefined || Boolean(now?.error);
    const controller: ISalesController = {
      sales: now?.data && sorted(now.data.rows, { seeBy, orderBy, isSector, isProduct }),
      // Wanted, it is about to be asked even if that hasn't begun yet.
      isLoading: now?.data === undefined && (now?.fetchStatus === 'fetching' || !hasAnswer),
      isValidating: now?.fetchStatus === 'fetching' || !hasAnswer,
      responseStatus: now?.data?.success,
      error: now?.error ?? undefined,
      search: now?.data?.search,
      update: () => update(key),
    };
    cached.set(name, { inputs, controller });
    return controller;
  }

  return {
    controllerOf,
    nameOf: (context: DataKey, place: Place) => dataSets.pick(planAt(place).facts, context),

    /** Tells apart what is wanted here from what was wanted before. */
    wantedKeys: (place: Place) =>
      Object.entries(planAt(place).plan)
        .map(([name, ids = {}]) => dataSets.key(name, ids))
        .join(),

    /** What keeps the wanted data sets loaded. */
    queries: (place: Place) =>
      Object.entries(planAt(place).plan).map(([name, ids = {}]) => ({
        ...SWRConfigs,
        queryKey: queryKey(name, ids),
        notifyOnChangeProps: [],
        queryFn: async (): Promise<Loaded> => {
          // From the state as it is now: what was chosen since the last drawing counts.
          const question = dataSets.question(name, ids, factsOf(state, place));
          const asked = JSON.stringify(question.chosen);
          return { ...(await question.send()), asked, search: question.search };
        },
      })),

    /** Whether its figures, at rest, answer something else than what is chosen now. */
    isOutdated(name: string | undefined, place: Place): boolean {
      const ids = name && planAt(place).plan[name];
      if (!name || !ids) return false;
      const now = client.getQueryState<Loaded>(queryKey(name, ids));
      if (!now?.data || now.fetchStatus !== 'idle') return false;
      return now.data.asked !== chosenNow(name, ids, place);
    },

    mutateAll: async (place: Place) => {
      const names = dataSets.names.filter((name) => !dataSets.apart?.includes(name));
      await Promise.all(names.map((name) => controllerOf(name, place).update()));
    },
  };
}

interface Look {
  seeBy: number;
  orderBy: number;
  isSector?: boolean;
  isProduct?: boolean;
}

/** The rows as they were last shown: a menu of many drawings sorts them once. */
const looks = new WeakMap<ISalesAggregate[], { look: string; rows: ISalesController['sales'] }>();

function sorted(sales: ISalesAggregate[], { seeBy, orderBy, ...list }: Look) {
  const look = JSON.stringify([seeBy, orderBy, list]);
  const known = looks.get(sales);
  if (known?.look === look) return known.rows;
  const rows = formatterSales({ sales, filterSeeBy: seeBy, filterOrderBy: orderBy, ...list });
  looks.set(sales, { look, rows });
  return rows;
}
