import type { FilterCounts } from '../rules/filter-tasks';

/** Whether any filter of the list is in use. */
export const hasActiveFilter = (counts: FilterCounts): boolean =>
  Object.values(counts).some(Boolean);
