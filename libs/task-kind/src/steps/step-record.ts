import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import type { NewTask } from '../follow-ups/raise-task';

export interface StepUser {
  userName: string;
  /** The directory login. While it isn't known, the name takes its place in the history. */
  userAD?: string;
}

/** A line of the history as the step gives it. `stepRecord` adds the time and the user. */
export type StepEntry = Omit<ITaskHistory, 'date_action' | 'userad_action' | 'username_action'>;

/** What a step of a workflow does to a task. */
export interface StepChange<Task extends ITask = ITask> {
  historyEntries: StepEntry[];
  changes: Partial<Task>;
  /**
   * After a lost answer: whether the service's copy of the task has what the user entered. Only needed for entries
   * outside of the history.
   */
  hasSameInput?(task: Task): boolean;
  /** Raised once the step is written, or at the next start if the app ends before. */
  getFollowUps?(record: Task): NewTask[];
  /** Also writes when and by whom the task was closed. */
  closesTask?: boolean;
}

/** The task after the step. The given copy stays as it is: screens still show it. */
export function stepRecord<Task extends ITask>(
  task: Task,
  { historyEntries, changes, closesTask }: StepChange<Task>,
  { userName, userAD = userName }: StepUser,
): Task {
  const now = clock.now().toISOString();
  const by = { date_action: now, username_action: userName, userad_action: userAD };
  return {
    ...task,
    ...changes,
    ...(closesTask && { date_closed: now, user_closed: userName }),
    history: [...(task.history ?? []), ...historyEntries.map((entry) => ({ ...by, ...entry }))],
  };
}
