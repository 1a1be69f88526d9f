import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import { type Conditions, FILTER_GROUPS, type FilterGroup, factsOf } from '@mobile/task-kind';

/** The filters that narrow a kind's lists, whether or not it offers them. */
export function filtersOf(kind: string): (keyof ITaskFilter)[] {
  const { summaryFilter = 'curve', hasDateFilters } = factsOf(kind);
  const dates = hasDateFilters ? (['dateBrigade', 'dateValidity'] as const) : [];
  return [...new Set(['brand', 'origin', 'sector', 'curve', summaryFilter, ...dates] as const)];
}

/** The fixed options of a filter. It has none if it offers what the tasks have, or days. */
export function optionsOf(filter: keyof ITaskFilter) {
  const { options, summaryOptions }: FilterGroup = FILTER_GROUPS[filter];
  return summaryOptions ?? (Array.isArray(options) ? options : []);
}

/** The condition for the service, from all filters that narrow a kind's lists. */
export const conditionsOf = (kind: string, filter: ITaskFilter): Conditions =>
  Object.assign({}, ...filtersOf(kind).map((it) => FILTER_GROUPS[it].ask(filter[it] ?? [])));
