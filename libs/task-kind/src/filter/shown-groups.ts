import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import { FILTER_GROUPS, type FilterGroup } from '../rules/filter-groups';
import type { FilterOptions } from '../rules/filter-tasks';

/** The filters to show on the filter page with this address, in the order of `options`. */
export const shownGroups = (options: FilterOptions | undefined, pathname: string): FilterGroup[] =>
  (Object.keys(options ?? {}) as (keyof ITaskFilter)[])
    .map((key): FilterGroup => FILTER_GROUPS[key])
    .filter(({ isOfferedOn }) => isOfferedOn?.(pathname) ?? true);
