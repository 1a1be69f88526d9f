import type { FilterCounts } from '../rules/filter-tasks';

export const hasActiveFilter = (counts: FilterCounts): boolean =>
  Object.values(counts).some(Boolean);
