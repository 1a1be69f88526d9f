import {
  type IStateTag,
  type TaskStep,
  taskExpire,
  type WorkflowStep,
} from '@mobile/ondra-br-common-components';
import type { IClearance } from './clearance';

const VIEW_TAGS: Partial<Record<TaskStep, IStateTag>> = {
  NOT_VIEWED: { text: 'Não visualizado', status: 'orange' },
  VIEWED: { text: 'Visualizado', status: 'sky-blue' },
} satisfies Record<WorkflowStep<'lp'>, IStateTag>;

/** Whether anybody has looked at the task yet. */
export function getViewTags({ internal_status }: IClearance): IStateTag[] {
  const tag = internal_status && VIEW_TAGS[internal_status];
  return tag ? [tag] : [];
}

/**
 * The tag of a task due today; `undefined` for others, as from `taskExpire`. Products that aren't tasks yet (category
 * "tool") are due on no day.
 */
export const getDueTags = (task: IClearance): IStateTag[] | undefined =>
  task.category === 'task' ? taskExpire(task) : undefined;

export const isDueToday = (task: IClearance): boolean => getDueTags(task) !== undefined;
