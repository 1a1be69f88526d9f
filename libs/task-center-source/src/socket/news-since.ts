import type { ITask } from '@mobile/ondra-br-common-components';
import { isBehind } from '@mobile/task-kind';
import type { ISyncMessage } from './apply-messages';

/**
 * An answer about all tasks was true when it was written. What was heard while it was on its way is newer: a task that
 * was closed by then must not come back, and one that was raised must not be missing.
 */
export function withNews(answer: ITask[], news: ISyncMessage[]): ITask[] {
  const tasks = new Map(answer.map((task) => [task.hash, task]));
  for (const { flow, task } of news) {
    const answered = tasks.get(task.hash);
    if (flow === 'remove') tasks.delete(task.hash);
    else if (!answered || isBehind(answered, task)) tasks.set(task.hash, task);
  }
  return [...tasks.values()];
}

/** Keeps what is heard for every answer that is still on its way. */
export function gatherNews() {
  const waiting = new Set<ISyncMessage[]>();
  return {
    tell(message: ISyncMessage): void {
      for (const news of waiting) news.push(message);
    },
    async during<Answer>(ask: () => Promise<Answer>) {
      const news: ISyncMessage[] = [];
      waiting.add(news);
      try {
        return { answer: await ask(), news };
      } finally {
        waiting.delete(news);
      }
    },
  };
}
