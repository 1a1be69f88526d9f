import { type ITask, type ITaskFilter, origin2Desc } from '@mobile/ondra-br-common-components';
import { readProp, type TaskProp } from './read-prop';

export interface FilterOption {
  label: string;
  value: string;
}

/** One group of the filter page: what it offers, and which tasks pass when some of it is chosen. */
export interface FilterGroup {
  key: keyof ITaskFilter;
  /** Options of the tasks in view, in the order of their first occurrence; or the same ones for every list. */
  options: FilterOption[] | ((task: ITask) => FilterOption);
  passes(task: ITask, chosen: string[]): boolean;
}

export type FilterOptions = Partial<Record<keyof ITaskFilter, FilterOption[]>>;
export type FilterCounts = Partial<Record<keyof ITaskFilter, number | undefined>>;

const group = (
  key: keyof ITaskFilter & TaskProp,
  options?: FilterOption[],
  label: (value: string) => string = (value) => value,
): FilterGroup => ({
  key,
  options:
    options ??
    ((task) => {
      const value = readProp(task, key);
      return { value, label: label(value) };
    }),
  passes: (task, chosen) => chosen.includes(readProp(task, key)),
});

export const FILTER_GROUPS = {
  brand: group('brand'),
  origin: group('origin', undefined, (origin) => origin2Desc(origin) ?? ''),
  sector: group('sector'),
  curve: group('curve', [
    { label: 'Curva A', value: 'A' },
    { label: 'Curva B', value: 'B' },
    { label: 'Curva C', value: 'C' },
  ]),
};

/** A task passes when each group is left open or holds its value. */
export function passesFilter(task: ITask, filter: ITaskFilter, groups: FilterGroup[]): boolean {
  return groups.every(({ key, passes }) => {
    const chosen = filter[key] ?? [];
    return chosen.length === 0 || passes(task, chosen);
  });
}

export function buildOptions(tasks: ITask[], groups: FilterGroup[]): FilterOptions {
  return Object.fromEntries(
    groups.map(({ key, options }) => {
      if (Array.isArray(options)) return [key, options];
      const found = new Map<string, FilterOption>();
      for (const task of tasks) {
        const option = options(task);
        if (!found.has(option.value)) found.set(option.value, option);
      }
      return [key, [...found.values()]];
    }),
  );
}

/** Of each group, how many offered options are chosen. One whose tasks have gone still filters, but isn't counted. */
export function countOptions(filter: ITaskFilter, options: FilterOptions): FilterCounts {
  return Object.fromEntries(
    Object.entries(options).map(([key, offered]) => {
      const chosen = filter[key as keyof ITaskFilter] ?? [];
      return [key, offered.filter(({ value }) => chosen.includes(value)).length || undefined];
    }),
  );
}
