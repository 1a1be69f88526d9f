import { useFetch, useReadonlyContext } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { createContext, type ReactNode, useCallback, useMemo, useState } from 'react';
import {
  type Endpoint,
  fetchIndicatorRows,
  OFFER_RETRY_AFTER_SECONDS,
} from './fetch-indicator-rows';
import { addOptions, type Options } from './filter-options';

/** What the user has chosen. */
interface Selection<Filters> {
  filters: Filters;
  tab: string;
  /** Undefined while no store is chosen. */
  storeId: string | undefined;
}

interface IndicatorSettings<Row, Filters, Name extends string> {
  endpoint: Endpoint;
  /** The request names the centre. Otherwise the answer has the rows of all centres. */
  sendsStoreId: boolean;
  /** The request names a period, at first the day on which the indicator's page opens. */
  sendsPeriod?: boolean;
  /** The rows' `createdAt` is shown as the time of the figures, else that of the answer. */
  showsCreatedAt: boolean;
  defaultFilters: Filters;
  /** Missing if the tabs are pages of their own. */
  firstTab?: string;
  /** Leaves out the rows of other centres. */
  belongsToStore?(row: Row, storeId: string | undefined): boolean;
  isVisible(row: Row, selection: Selection<Filters>): boolean;
  /** What the filter page offers, by a name for each list: every value in the rows. */
  filterOptions: Record<Name, (row: Row) => string | undefined>;
}

/** The period that the request names. */
interface Period {
  /** The period until the user chooses another: the day on which the page opened. */
  defaultDays: Date[];
  /** The chosen period. The same array as `defaultDays` while the user has chosen none. */
  filterDate: Date[];
}

/** Today at midnight, as the date picker gives a day. */
function createPeriod(): Period {
  const now = new Date();
  const defaultDays = [new Date(now.getFullYear(), now.getMonth(), now.getDate())];
  return { defaultDays, filterDate: defaultDays };
}

/** When a page opens, a new day takes the place of the last one. A chosen period stays. */
function refreshPeriod(before: Period): Period {
  const today = createPeriod();
  if (Number(today.defaultDays[0]) === Number(before.defaultDays[0])) return before;
  return before.filterDate === before.defaultDays
    ? today
    : { ...before, defaultDays: today.defaultDays };
}

/** A new list at each render would have all that follows from the rows worked out again. */
const NONE: never[] = [];

/** A filter by days has a list as its value, others a text. */
const isFilterSet = (value: unknown, defaultValue: unknown) =>
  Array.isArray(value) ? value.length > 0 : value !== defaultValue;

function parseCreatedAt(row: { createdAt?: string } | undefined): Date | undefined {
  const time = new Date(row?.createdAt ?? '');
  return Number.isNaN(time.getTime()) ? undefined : time;
}

/**
 * Makes an indicator: a provider that holds its figures, and a hook for its pages. The figures load when the module
 * opens. The chosen tab and filters only leave rows out (`visibleRows`), and hold on all pages of the indicator until
 * the module is left.
 */
export function createIndicator<
  Row extends { createdAt?: string },
  Filters extends object,
  Name extends string = never,
>(settings: IndicatorSettings<Row, Filters, Name>) {
  const {
    endpoint,
    sendsStoreId,
    sendsPeriod,
    showsCreatedAt,
    defaultFilters,
    belongsToStore,
    isVisible,
  } = settings;

  function useValue() {
    const storeId = useProfile().store?.Loja.id;
    const [{ defaultDays, filterDate }, setPeriod] = useState(createPeriod);
    const [filters, setFilters] = useState(defaultFilters);
    const [tab, setTab] = useState(settings.firstTab ?? '');

    const [from, to = from] = filterDate;
    const query = {
      ...(sendsStoreId && { storeId }),
      ...(sendsPeriod && { initialDate: from?.toISOString(), finalDate: to?.toISOString() }),
    };
    const {
      data: received = NONE,
      dataUpdatedAt,
      ...load
    } = useFetch({
      queryKey: [endpoint, query],
      queryFn: ({ signal }) => fetchIndicatorRows<Row>(endpoint, query, signal),
      timeoutSeconds: OFFER_RETRY_AFTER_SECONDS,
    });
    const rows = useMemo(
      () => (belongsToStore ? received.filter((row) => belongsToStore(row, storeId)) : received),
      [received, storeId],
    );

    // What the filters have offered stays on offer, even if later rows lack it.
    const [offered, setOffered] = useState({ rows: [] as Row[], options: {} as Options<Name> });
    if (rows.length > 0 && offered.rows !== rows) {
      setOffered({ rows, options: addOptions(offered.options, rows, settings.filterOptions) });
    }
    const visibleRows = useMemo(
      () => rows.filter((row) => isVisible(row, { filters, tab, storeId })),
      [rows, filters, tab, storeId],
    );
    const hasFilter =
      filterDate !== defaultDays ||
      Object.entries(filters).some(([name, value]) =>
        isFilterSet(value, defaultFilters[name as keyof Filters]),
      );
    return {
      ...load,
      storeId,
      /** Every row of the centre. */
      rows,
      /** Those that the chosen tab and filters leave. */
      visibleRows,
      lastUpdated: (showsCreatedAt && parseCreatedAt(received[0])) || dataUpdatedAt,
      options: offered.options,
      filters,
      setFilters,
      /** The period stays. */
      resetFilters: useCallback(() => setFilters(defaultFilters), []),
      hasFilter,
      filterDate,
      setFilterDate: useCallback(
        (days: Date[]) => setPeriod(({ defaultDays }) => ({ defaultDays, filterDate: days })),
        [],
      ),
      /** Called when the indicator's page opens: the module may be open since yesterday. */
      updateDefaultPeriod: useCallback(() => setPeriod(refreshPeriod), []),
      tab,
      setTab,
    };
  }

  const Context = createContext({} as ReturnType<typeof useValue>);
  return {
    Provider: ({ children }: { children: ReactNode }) => (
      <Context value={useValue()}>{children}</Context>
    ),
    /** A copy, so that no page changes it for the others. */
    useIndicator: () => useReadonlyContext(Context),
  };
}
