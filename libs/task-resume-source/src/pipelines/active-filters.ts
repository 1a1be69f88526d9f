import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import type { FilterCounts } from '@mobile/task-kind';
import { filtersOf } from '../kinds/summary-filters';

/**
 * How many values of each filter narrow a kind's lists. Values that were chosen for another kind count if they apply to
 * this one.
 */
export function countActiveFilters(filter: ITaskFilter, kind: string): FilterCounts {
  const counts: FilterCounts = {};
  for (const name of filtersOf(kind)) {
    counts[name] = (filter[name] ?? []).filter(Boolean).length || undefined;
  }
  return counts;
}

export const hasActiveFilters = (filter: ITaskFilter, kind: string): boolean =>
  Object.values(countActiveFilters(filter, kind)).some(Boolean);
