import type { CommonFilters } from './filters';

/** Whether the filter button is marked: some filter leaves figures out, or shows other ones. */
export const hasFilters = (all: CommonFilters): boolean =>
  all.commercialMode ||
  all.resultContextBySector ||
  all.resultStoresBySector ||
  all.ufs.length > 0 ||
  all.tagsFilter.length > 0 ||
  all.sectorFilter.length > 0 ||
  Boolean(all.salesType);
