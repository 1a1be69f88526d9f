import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import { type Conditions, FILTER_GROUPS, type FilterGroup, getKindInfo } from '@mobile/task-kind';

/**
 * The filters that narrow a kind's lists: those of all kinds, and one of its own (`summaryFilter`). Some aren't on the
 * kind's filter page: they were chosen for another kind, and still apply.
 */
export function filtersOf(kind: string): (keyof ITaskFilter)[] {
  const { summaryFilter, hasDateFilters } = getKindInfo(kind);
  const ownFilter = summaryFilter ? [summaryFilter] : [];
  const dates = hasDateFilters ? (['dateBrigade', 'dateValidity'] as const) : [];
  return [...new Set(['brand', 'origin', 'sector', 'curve', ...ownFilter, ...dates] as const)];
}

/**
 * The fixed options of a filter, in the summary's own words (`summaryOptions`) where it has such. Filters by day have
 * none, nor have those that offer the values of the tasks.
 */
export function optionsOf(filter: keyof ITaskFilter) {
  const { options, summaryOptions }: FilterGroup = FILTER_GROUPS[filter];
  return summaryOptions ?? (Array.isArray(options) ? options : []);
}

/** The condition for the service, from all filters that narrow a kind's lists. */
export const conditionsOf = (kind: string, filter: ITaskFilter): Conditions =>
  Object.assign(
    {},
    ...filtersOf(kind).map((name) => FILTER_GROUPS[name].toConditions(filter[name] ?? [])),
  );
