import type { ITask, ITaskFilter } from '@mobile/ondra-br-common-components';
import type { FilterGroup, FilterOption } from './filter-groups';

export type FilterOptions = Partial<Record<keyof ITaskFilter, FilterOption[]>>;
export type FilterCounts = Partial<Record<keyof ITaskFilter, number | undefined>>;

/** Whether a task passes every filter in which something is chosen. The service applies those without `passes`. */
export function passesFilter(task: ITask, filter: ITaskFilter, groups: FilterGroup[]): boolean {
  return groups.every(({ key, passes }) => {
    const chosen = filter[key] ?? [];
    return chosen.length === 0 || !passes || passes(task, chosen);
  });
}

export function buildOptions(tasks: ITask[], groups: FilterGroup[]): FilterOptions {
  return Object.fromEntries(
    groups.flatMap(({ key, options }) => {
      if (!options) return [];
      if (Array.isArray(options)) return [[key, options]];
      const found = new Map<string, FilterOption>();
      for (const task of tasks) {
        const option = options(task);
        if (!found.has(option.value)) found.set(option.value, option);
      }
      return [[key, [...found.values()]]];
    }),
  );
}

/** A value counts even if no task has it any more, since it still filters. */
export function countOptions(filter: ITaskFilter, options: FilterOptions): FilterCounts {
  // The filters by a date have no `options`. Their choice "Qualquer" is an empty text, which isn't counted.
  const countPicked = (chosen: string[] = []) => chosen.filter(Boolean).length || undefined;
  const counts: FilterCounts = {
    dateBrigade: countPicked(filter.dateBrigade),
    dateValidity: countPicked(filter.dateValidity),
  };
  for (const key of Object.keys(options) as (keyof ITaskFilter)[]) {
    counts[key] = filter[key]?.length || undefined;
  }
  return counts;
}
