import type { ITask } from '@mobile/ondra-br-common-components';

type Task = Pick<ITask, 'store' | 'hash'>;

const running = new Map<string, number>();
const keyOf = ({ store, hash }: Task) => `${store} ${hash}`;

/**
 * Marks a task as being answered while this runs. Meanwhile its kept follow-ups are left to this answer: nobody else
 * raises or drops them.
 */
export async function whileAnswering<Result>(task: Task, run: () => Promise<Result>) {
  const key = keyOf(task);
  running.set(key, (running.get(key) ?? 0) + 1);
  try {
    return await run();
  } finally {
    running.set(key, (running.get(key) ?? 0) - 1);
  }
}

/** Whether `whileAnswering` runs for this task. */
export const isBeingAnswered = (task: Task): boolean => (running.get(keyOf(task)) ?? 0) > 0;
