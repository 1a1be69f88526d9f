import type { CommonFilters } from './filters';

/** Whether the filter button is marked. What is chosen for each list by itself (`ContextFilters`) doesn't count. */
export const hasFilters = (all: CommonFilters): boolean =>
  all.commercialMode ||
  all.resultContextBySector ||
  all.resultStoresBySector ||
  all.ufs.length > 0 ||
  all.tagsFilter.length > 0 ||
  all.sectorFilter.length > 0 ||
  Boolean(all.salesType);
