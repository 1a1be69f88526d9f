import { type FetchContext, type ReadFrom, useFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react';
import { askCentre, type Family, TIMEOUT_SECONDS } from './ask-centre';
import { addOptions, type Options } from './options';

/** What the user has chosen on an indicator's pages. */
interface Chosen<Filters> {
  filters: Filters;
  tab: string;
  /** None while no store is chosen. */
  storeId: string | undefined;
}

/** What tells one indicator from another. */
interface IndicatorSettings<Row, Filters, Name extends string> {
  family: Family;
  /** The service is asked for one centre. Otherwise it answers for all of them. */
  byStore: boolean;
  /** The service is asked for a period. It begins with the day on which the indicator's page opens. */
  byPeriod?: boolean;
  /** The first row says when the figures were counted. Otherwise the time of the answer is shown. */
  isDated: boolean;
  /** The filters as long as nothing is chosen. */
  defaults: Filters;
  /** Missing if the tabs are pages of their own. */
  firstTab?: string;
  /** Leaves out the rows of other centres. */
  isOwn?(row: Row, storeId: string | undefined): boolean;
  /** Whether a row is shown, given the chosen filters and tab. */
  pass(row: Row, chosen: Chosen<Filters>): boolean;
  /** What the filter page offers, by a name for each list: every value that the rows have. */
  options: Record<Name, (row: Row) => string | undefined>;
}

/** The period that the service is asked for. */
interface Period {
  /** The period until the user chooses another: the day on which the page opened. */
  first: Date[];
  /** The chosen one. As long as it is the same array as `first`, the user has chosen none. */
  filterDate: Date[];
}

/** Today from midnight on, as the date picker gives a day. */
function periodOfToday(): Period {
  const now = new Date();
  const first = [new Date(now.getFullYear(), now.getMonth(), now.getDate())];
  return { first, filterDate: first };
}

/** The period when a page opens. If a new day has begun, it is that day. A period that the user has chosen stays. */
function beginAnew(before: Period): Period {
  const today = periodOfToday();
  if (Number(today.first[0]) === Number(before.first[0])) return before;
  return before.filterDate === before.first ? today : { ...before, first: today.first };
}

const NONE: never[] = [];

/** Whether something was chosen: days in a list, or another value than the default (`otherwise`). */
const isFilled = (value: unknown, otherwise: unknown) =>
  Array.isArray(value) ? value.length > 0 : value !== otherwise;

function timeOf(row: { createdAt?: string } | undefined): Date | undefined {
  const time = new Date(row?.createdAt ?? '');
  return Number.isNaN(time.getTime()) ? undefined : time;
}

/**
 * Makes one indicator of a distribution centre: a provider that holds its figures, and a hook for its pages. The
 * figures load when the module opens. The tab and filters that the user chooses only leave rows out (`shown`), and hold
 * on all pages of the indicator until the module is left.
 */
export function createIndicator<
  Row extends { createdAt?: string },
  Filters extends object,
  Name extends string = never,
>(settings: IndicatorSettings<Row, Filters, Name>) {
  const { family, byStore, byPeriod, isDated, defaults, isOwn, pass } = settings;

  function useValue() {
    const storeId = useProfile().store?.Loja.id;
    const [{ first, filterDate }, setPeriod] = useState(periodOfToday);
    const [filters, setFilters] = useState(defaults);
    const [tab, setTab] = useState(settings.firstTab ?? '');

    const ask = useCallback(
      (_: ReadFrom, { signal }: FetchContext) => {
        const [from, to = from] = filterDate;
        const period = byPeriod && {
          initialDate: from?.toISOString(),
          finalDate: to?.toISOString(),
        };
        return askCentre<Row>(family, { ...(byStore && { storeId }), ...period }, signal);
      },
      [storeId, filterDate],
    );
    const { data: all = NONE, dataUpdatedAt, ...asking } = useFetch(ask, TIMEOUT_SECONDS);
    const rows = useMemo(
      () => (isOwn ? all.filter((row) => isOwn(row, storeId)) : all),
      [all, storeId],
    );

    // What the filters have offered once stays on offer, even if later rows lack it.
    const [known, setKnown] = useState({ rows: [] as Row[], options: {} as Options<Name> });
    if (rows.length > 0 && known.rows !== rows) {
      setKnown({ rows, options: addOptions(known.options, rows, settings.options) });
    }
    const shown = useMemo(
      () => rows.filter((row) => pass(row, { filters, tab, storeId })),
      [rows, filters, tab, storeId],
    );
    const hasFilter =
      filterDate !== first ||
      Object.entries(filters).some(([name, value]) =>
        isFilled(value, defaults[name as keyof Filters]),
      );
    return {
      ...asking,
      storeId,
      /** Every row that came. */
      rows,
      /** The rows that the chosen tab and filters leave. */
      shown,
      lastUpdated: (isDated && timeOf(all[0])) || dataUpdatedAt,
      options: known.options,
      filters,
      setFilters,
      resetFilters: useCallback(() => setFilters(defaults), []),
      hasFilter,
      filterDate,
      setFilterDate: useCallback(
        (days: Date[]) => setPeriod(({ first }) => ({ first, filterDate: days })),
        [],
      ),
      /** Called when the indicator's page opens, since the module may be open since yesterday. */
      beginToday: useCallback(() => setPeriod(beginAnew), []),
      tab,
      setTab,
    };
  }

  const Context = createContext({} as ReturnType<typeof useValue>);
  return {
    Provider: ({ children }: { children: ReactNode }) => (
      <Context value={useValue()}>{children}</Context>
    ),
    useIndicator: () => ({ ...useContext(Context) }),
  };
}
