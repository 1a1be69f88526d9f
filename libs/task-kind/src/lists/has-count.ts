import type { FilterCounts } from '../rules/filter-tasks';

/** Whether any filter of the list is in use. */
export const hasCount = (counts: FilterCounts): boolean => Object.values(counts).some(Boolean);
