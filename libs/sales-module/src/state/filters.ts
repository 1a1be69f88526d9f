import {
  type ContextKey,
  type VisionType,
  visionTypeByOrgLevel,
} from '../contexts/screen-contexts';
import { FilterParam } from '../figures/measures';
import { OrderBy } from '../figures/sort-sales';
import { isSameLogin } from './user-access';

/** The value of `storeBy` that leaves no store out. */
export const ALL_STORES = 1;

/** The value of `salesType` that leaves no way of selling out ("Todos"). */
export const ALL_SALE_TYPES = 0;

/** What is chosen for each context by itself. */
export interface ContextFilters {
  /** `ALL_STORES`, or 2: those that were open last year, too. */
  storeBy: number;
  /** The measure, a `FilterParam`. */
  seeBy: number;
  /** An `OrderBy`. */
  orderBy: number;
}

/** What is chosen for all screens together. */
export interface CommonFilters {
  /** States, such as "PB"; none means all. */
  ufs: string[];
  commercialMode: boolean;
  /** Outside of the commercial mode: all stores that sell one sector, in place of one store's sectors. */
  resultStoresBySector: boolean;
  /** In the commercial mode: all banners, regions or stores that sell one sector, in place of their sectors. */
  resultContextBySector: boolean;
  /** The ids of the sectors, and the codes of the products' tags (`productTags`), that are shown; none means all. */
  sectorFilter: number[];
  tagsFilter: number[];
  visionType: VisionType;
  /** How things were sold, such as 1 for wholesale (`ISalesTypeMap`); none means `ALL_SALE_TYPES`. */
  salesType?: number;
  /** The month so far in place of the day. */
  isMonth: boolean;
}

/**
 * The common filters (`all`), and those of each context. Stored on the device under "setupFilters" with the login of who
 * applied them. Both sales modules share them.
 */
export type ISalesFilters = { all: CommonFilters } & Record<ContextKey, ContextFilters>;

const INITIAL_CONTEXT_FILTERS: ContextFilters = {
  storeBy: ALL_STORES,
  seeBy: FilterParam.VendaLiquida,
  orderBy: OrderBy.largestFirst,
};

export function createInitialFilters(
  contexts: readonly ContextKey[],
  isMonth = false,
): ISalesFilters {
  const all: CommonFilters = {
    ufs: [],
    commercialMode: false,
    resultStoresBySector: false,
    resultContextBySector: false,
    sectorFilter: [],
    tagsFilter: [],
    visionType: visionTypeByOrgLevel.flag,
    isMonth,
  };
  const entries = contexts.map((key) => [key, { ...INITIAL_CONTEXT_FILTERS }]);
  return { all, ...Object.fromEntries(entries) } as ISalesFilters;
}

/** Switches that hold for one visit only: a stored record must not turn them on. */
const NEVER_RESTORED = [
  'commercialMode',
  'resultContextBySector',
  'resultStoresBySector',
  'isMonth',
] as const;

/**
 * Puts the stored filters over the present ones, entry by entry, since the other sales module stores fewer. Another
 * user's don't count: they would make the figures too small without a word.
 */
export function restoreFilters(
  present: ISalesFilters,
  stored: unknown,
  login: string | undefined,
): ISalesFilters {
  if (!stored || typeof stored !== 'object') return present;
  const { by, ...record } = stored as { by?: string } & Partial<Record<string, object>>;
  if (!isSameLogin(by, login)) return present;
  const restored = Object.fromEntries(
    Object.entries(present).map(([key, entry]) => [key, { ...entry, ...record[key] }]),
  ) as ISalesFilters;
  for (const name of NEVER_RESTORED) restored.all[name] = present.all[name];
  return restored;
}
