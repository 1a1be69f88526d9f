import { type ITaskFilter, origin2Desc } from '@mobile/ondra-br-common-components';
import type { FilterOption } from '../rules/filter-groups';

/**
 * The options of a filter, and those that are applied although no task has them any more. Left out, those could neither
 * be seen nor undone.
 */
export function withGone(
  group: keyof ITaskFilter,
  options: FilterOption[] = [],
  applied: string[] = [],
): FilterOption[] {
  const gone = applied.filter((value) => options.every((option) => option.value !== value));
  const labelOf = (value: string) => (group === 'origin' && origin2Desc(value)) || value;
  return [...options, ...gone.map((value) => ({ value, label: labelOf(value) }))];
}
