import type { DailyStateParsed } from './daily-states';

/** "notConform" has the stores with any "Não" first, and "conform" those with any "Sim". */
export type OrderBy = 'notConform' | 'conform' | 'storeAz' | 'storeZa';

/** How the stores of the regional review are ordered, and which of them are shown. */
export interface FilterRevision {
  orderBy: OrderBy;
  /** Only stores whose checklist stands like this; all if it is empty. */
  seeBy: DailyStateParsed | '';
}

export const DEFAULT_FILTER: FilterRevision = { orderBy: 'storeAz', seeBy: '' };

export const isFiltered = ({ orderBy, seeBy }: FilterRevision): boolean =>
  orderBy !== DEFAULT_FILTER.orderBy || seeBy !== DEFAULT_FILTER.seeBy;
