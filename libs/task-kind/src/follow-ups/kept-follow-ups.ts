import { type ITask, UserClient } from '@mobile/ondra-br-common-components';
import { jsonKey } from '@mobile/platform';
import type { TaskId } from '../steps/read-task';
import type { WriteCall } from '../steps/was-written';
import type { NewTask } from './raise-task';

/** What tells whether a task was written as the user left it. */
export type WrittenTask = TaskId & Pick<ITask, 'user_closed' | 'date_closed' | 'history'>;

/** Lies on the device: a changed shape must still read what older versions wrote. */
export interface KeptFollowUp {
  /** It follows from this one, and only if that was written. */
  from: WrittenTask;
  call: WriteCall;
  /** In the name of whoever has asked for it. Older versions left that out. */
  task: NewTask;
}

const kept = jsonKey<KeptFollowUp[]>('@taskFollowUps', [], { of: 'store' });

const isAfter = ({ from }: KeptFollowUp, { store, hash }: TaskId) =>
  from.store === store && from.hash === hash;

/** A device without room must not get in the way of who works. */
async function change(edit: (tasks: KeptFollowUp[]) => KeptFollowUp[]): Promise<void> {
  try {
    await kept.change(edit);
  } catch {
    console.error('The tasks that are to follow find no room on this device');
  }
}

export const keptFollowUps = async (store: string): Promise<KeptFollowUp[]> =>
  (await kept.read()).filter(({ from }) => from?.store === store);

/** Before their cause is written, so that none is lost should the app end in between. */
export async function keepFollowUps(
  cause: WrittenTask,
  call: WriteCall,
  tasks: NewTask[],
): Promise<void> {
  const { store, type, sku, hash, user_closed, date_closed } = cause;
  const history = cause.history?.slice(-1);
  const from = { store, type, sku, hash, user_closed, date_closed, history };
  const creator = UserClient.asCreator();
  const isEarlierTry = (entry: KeptFollowUp) => isAfter(entry, cause);
  if (tasks.length === 0 && !(await kept.read()).some(isEarlierTry)) return;
  await change((all) => [
    ...all.filter((entry) => !isEarlierTry(entry)),
    ...tasks.map((task) => ({ from, call, task: { ...task, creator } })),
  ]);
}

/** What is to follow from one task. */
export const followUpsAfter = async (cause: TaskId): Promise<NewTask[]> =>
  (await kept.read()).filter((entry) => isAfter(entry, cause)).map(({ task }) => task);

export const dropFollowUp = (cause: TaskId, { kind }: NewTask): Promise<void> =>
  change((all) => all.filter((entry) => !isAfter(entry, cause) || entry.task.kind !== kind));
