import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import type { NewTask } from '../follow-ups/raise-task';

/** Who takes a step. */
export interface StepUser {
  userName: string;
  /** The directory login. */
  userAD?: string;
}

/** A line of the history as the step gives it; when and by whom is added. */
export type StepEntry = Omit<ITaskHistory, 'date_action' | 'userad_action' | 'username_action'>;

/** What a step of a workflow does to a task. */
export interface StepChange<Task extends ITask = ITask> {
  entries: StepEntry[];
  set: Partial<Task>;
  /** Whether a task has what the user has entered, where that doesn't stand in the entries. */
  isEnteredIn?(task: Task): boolean;
  /** The tasks that the step leads to. They are raised once it was written, at the app's next start if need be. */
  follow?(record: Task): NewTask[];
  /** Also writes when and by whom the task was closed. */
  closes?: boolean;
}

/** The task after the step. The one before stays as it is: others look at it too. */
export function stepRecord<Task extends ITask>(
  task: Task,
  { entries, set, closes }: StepChange<Task>,
  { userName, userAD = userName }: StepUser,
): Task {
  const now = clock.now().toISOString();
  const by = { date_action: now, username_action: userName, userad_action: userAD };
  return {
    ...task,
    ...set,
    ...(closes && { date_closed: now, user_closed: userName }),
    history: [...(task.history ?? []), ...entries.map((entry) => ({ ...by, ...entry }))],
  };
}
