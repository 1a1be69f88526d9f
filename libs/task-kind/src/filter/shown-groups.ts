import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import { FILTER_GROUPS, type FilterGroup } from '../rules/filter-groups';
import type { FilterOptions } from '../rules/filter-tasks';

/** The filters that the page under this address offers, in the caller's order. */
export const shownGroups = (options: FilterOptions | undefined, pathname: string): FilterGroup[] =>
  (Object.keys(options ?? {}) as (keyof ITaskFilter)[])
    .map((key): FilterGroup => FILTER_GROUPS[key])
    .filter(({ isOfferedOn }) => isOfferedOn?.(pathname) ?? true);
