import type { ITask } from '@mobile/ondra-br-common-components';

type Task = Pick<ITask, 'store' | 'hash'>;

const running = new Map<string, number>();
const keyOf = ({ store, hash }: Task) => `${store} ${hash}`;

/**
 * Runs an answer to a task. Meanwhile `sendKeptFollowUp` neither raises nor drops the follow-ups that the device keeps
 * for the task.
 */
export async function withKeptFollowUpsOnHold<Result>(task: Task, run: () => Promise<Result>) {
  const key = keyOf(task);
  running.set(key, (running.get(key) ?? 0) + 1);
  try {
    return await run();
  } finally {
    running.set(key, (running.get(key) ?? 0) - 1);
  }
}

export const isBeingAnswered = (task: Task): boolean => (running.get(keyOf(task)) ?? 0) > 0;
