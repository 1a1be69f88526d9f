import { type ITask, UserClient } from '@mobile/ondra-br-common-components';
import { jsonKey } from '@mobile/platform';
import type { TaskId } from '../steps/read-task';
import type { WriteMethod } from '../steps/was-written';
import type { NewTask } from './raise-task';

/** The part of a task that tells whether it was written as the user left it. */
export type WrittenTask = TaskId & Pick<ITask, 'user_closed' | 'date_closed' | 'history'>;

/**
 * A follow-up that waits on the device until the task that it follows from is written. A changed shape must still read
 * what older versions wrote.
 */
export interface KeptFollowUp {
  /** The task whose answer or step asks for the follow-up. If it was never written, the follow-up is dropped. */
  from: WrittenTask;
  /** The call that was to write that task. */
  call: WriteMethod;
  /** Its `creator` is the user who has asked for it. Older versions left that out. */
  task: NewTask;
}

const storedFollowUps = jsonKey<KeptFollowUp[]>('@taskFollowUps', [], { owner: 'store' });

const followsFrom = ({ from }: KeptFollowUp, { store, hash }: TaskId) =>
  from.store === store && from.hash === hash;

/** If the device is full, the user's work goes on without the change. */
async function change(edit: (tasks: KeptFollowUp[]) => KeptFollowUp[]): Promise<void> {
  try {
    await storedFollowUps.change(edit);
  } catch {
    console.error('The tasks that are to follow find no room on this device');
  }
}

export const keptFollowUps = async (store: string): Promise<KeptFollowUp[]> =>
  (await storedFollowUps.read()).filter(({ from }) => from.store === store);

/**
 * Notes the follow-ups of a task just before the task is written, because the app may end in between. They replace
 * those of an earlier try.
 */
export async function keepFollowUps(
  cause: WrittenTask,
  call: WriteMethod,
  tasks: NewTask[],
): Promise<void> {
  const { store, type, sku, hash, user_closed, date_closed } = cause;
  const history = cause.history?.slice(-1);
  const from = { store, type, sku, hash, user_closed, date_closed, history };
  const creator = UserClient.asCreator();
  const isEarlierTry = (entry: KeptFollowUp) => followsFrom(entry, cause);
  if (tasks.length === 0 && !(await storedFollowUps.read()).some(isEarlierTry)) return;
  await change((all) => [
    ...all.filter((entry) => !isEarlierTry(entry)),
    ...tasks.map((task) => ({ from, call, task: { ...task, creator } })),
  ]);
}

export const keptFollowUpsOf = async (cause: TaskId): Promise<NewTask[]> =>
  (await storedFollowUps.read())
    .filter((entry) => followsFrom(entry, cause))
    .map(({ task }) => task);

export const removeFollowUp = (cause: TaskId, { kind }: NewTask): Promise<void> =>
  change((all) => all.filter((entry) => !followsFrom(entry, cause) || entry.task.kind !== kind));
