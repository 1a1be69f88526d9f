import { type Asking, type From, useAnswer } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react';
import { askCentre, type Family, PATIENCE } from './ask-centre';
import { grow, type Options } from './options';

interface Chosen<Filters> {
  filters: Filters;
  tab: string;
  /** None while no store is chosen. */
  storeId: string | undefined;
}

interface IndicatorSettings<Row, Filters, Name extends string> {
  family: Family;
  /** The service is told the centre; where it isn't, it answers for all of them. */
  byStore: boolean;
  /** The service is asked for a period, at first the day on which its page opens. */
  byPeriod?: boolean;
  /** The service tells when it has counted, in the first row; else the time of the answer counts. */
  isDated: boolean;
  defaults: Filters;
  /** None where the tabs are pages of their own. */
  firstTab?: string;
  /** What isn't this centre's goes at once. */
  isOwn?(row: Row, storeId: string | undefined): boolean;
  pass(row: Row, chosen: Chosen<Filters>): boolean;
  options: Record<Name, (row: Row) => string | undefined>;
}

interface Period {
  /** What it is until the user chooses another. */
  first: Date[];
  filterDate: Date[];
}

/** The day as the calendar gives it. */
function periodOfToday(): Period {
  const now = new Date();
  const first = [new Date(now.getFullYear(), now.getMonth(), now.getDate())];
  return { first, filterDate: first };
}

/** On another day it is that day's. One that the user has chosen stays. */
function beginAnew(before: Period): Period {
  const today = periodOfToday();
  if (Number(today.first[0]) === Number(before.first[0])) return before;
  return before.filterDate === before.first ? today : { ...before, first: today.first };
}

const NONE: never[] = [];

const isFilled = (value: unknown, otherwise: unknown) =>
  Array.isArray(value) ? value.length > 0 : value !== otherwise;

function timeOf(row: { createdAt?: string } | undefined): Date | undefined {
  const time = new Date(row?.createdAt ?? '');
  return Number.isNaN(time.getTime()) ? undefined : time;
}

/**
 * One indicator of a distribution centre: asks once when the module opens, and narrows what came by the user's tab and
 * filters, which last as long as the module is open.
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
      (_: From, { end }: Asking) => {
        const [from, to = from] = filterDate;
        const period = byPeriod && {
          initialDate: from?.toISOString(),
          finalDate: to?.toISOString(),
        };
        return askCentre<Row>(family, { ...(byStore && { storeId }), ...period }, end);
      },
      [storeId, filterDate],
    );
    const { answer: all = NONE, answeredAt, ...asking } = useAnswer(ask, PATIENCE);
    const rows = useMemo(
      () => (isOwn ? all.filter((row) => isOwn(row, storeId)) : all),
      [all, storeId],
    );

    const [known, setKnown] = useState({ rows: [] as Row[], options: {} as Options<Name> });
    if (rows.length > 0 && known.rows !== rows) {
      setKnown({ rows, options: grow(known.options, rows, settings.options) });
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
      /** Those that the user wants to see. */
      shown,
      lastUpdated: (isDated && timeOf(all[0])) || answeredAt,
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
      /** For whoever opens a page of the period: the module may be open since yesterday. */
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
