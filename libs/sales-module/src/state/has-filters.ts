import type { CommonFilters } from './filters';

/** Whether the figures are fewer, or other ones, than without any filter. */
export const hasFilters = (all: CommonFilters): boolean =>
  all.commercialMode ||
  all.resultContextBySector ||
  all.resultStoresBySector ||
  all.ufs.length > 0 ||
  all.tagsFilter.length > 0 ||
  all.sectorFilter.length > 0 ||
  Boolean(all.salesType);
