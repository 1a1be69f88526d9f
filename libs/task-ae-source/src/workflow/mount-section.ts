import type { ITask } from '@mobile/ondra-br-common-components';
import { groupByProp, type ITaskSection, sortSections } from '@mobile/task-kind';

/**
 * How many tasks each section of the store has.
 * @param order a value of `SECTION_ORDERS`
 */
export const mountSection = (tasks: ITask[], order: string): ITaskSection[] =>
  sortSections(groupByProp(tasks, 'section'), order);
