import type { ReviewState } from './review-states';

/** "notConform" has stores with any "Não" first, "conform" those with any "Sim". */
export type OrderBy = 'notConform' | 'conform' | 'storeAz' | 'storeZa';

/** How the regional review orders its stores, and which it shows. */
export interface FilterRevision {
  orderBy: OrderBy;
  /** Only stores whose checklist stands like this; '' for all. */
  seeBy: ReviewState | '';
}

export const DEFAULT_FILTER: FilterRevision = { orderBy: 'storeAz', seeBy: '' };

export const isFiltered = ({ orderBy, seeBy }: FilterRevision): boolean =>
  orderBy !== DEFAULT_FILTER.orderBy || seeBy !== DEFAULT_FILTER.seeBy;
