import { type ITaskFilter, origin2Desc } from '@mobile/ondra-br-common-components';
import type { FilterOption } from '../rules/filter-groups';

/** What is applied is offered too, though no task has it any more: only so can it be seen and taken back. */
export function withGone(
  group: keyof ITaskFilter,
  options: FilterOption[] = [],
  applied: string[] = [],
): FilterOption[] {
  const gone = applied.filter((value) => options.every((option) => option.value !== value));
  const labelOf = (value: string) => (group === 'origin' && origin2Desc(value)) || value;
  return [...options, ...gone.map((value) => ({ value, label: labelOf(value) }))];
}
