import { type ITaskFilter, origin2Desc } from '@mobile/ondra-br-common-components';
import type { FilterOption } from '../rules/filter-groups';

/**
 * Adds chosen options that no task has any more: without them, the user could neither see nor undo what filters the
 * list.
 */
export function withChosenOptions(
  group: keyof ITaskFilter,
  options: FilterOption[] = [],
  chosen: string[] = [],
): FilterOption[] {
  const gone = chosen.filter((value) => options.every((option) => option.value !== value));
  const labelOf = (value: string) => (group === 'origin' && origin2Desc(value)) || value;
  return [...options, ...gone.map((value) => ({ value, label: labelOf(value) }))];
}
