import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { isBehind } from './history';
import { liveLists } from './live-lists';
import { fetchTaskOrListed, fetchTasksOrListed } from './read-task';

/**
 * Milliseconds for which an answer counts as new. A run over many tasks takes longer, and colleagues work on them
 * meanwhile.
 */
const STALE_TIME_MS = 10_000;

interface Answer<Task extends ITask> {
  tasks: Task[];
  at: number;
  /**
   * The lists' copies when the answer came, by hash. A copy that was ahead of the answer is left out, and its task is
   * read again.
   */
  listed: Map<string, ITask>;
}

/**
 * Gives the function that reads a task, for a run over many of them: each has to be read just before it is written. One
 * call reads all that are still to come, and its answer serves them for some seconds. A task is read by itself if
 * the live connection has told of a change to it since, or if there is no live connection to tell.
 */
export function createBatchReader<Task extends ITask>(tasks: readonly Task[]) {
  const left = new Set(tasks);
  let answer: Promise<Answer<Task>> | undefined;

  async function fetchRemaining(): Promise<Answer<Task>> {
    const tasks = await fetchTasksOrListed([...left]);
    const listed = new Map<string, ITask>();
    for (const task of tasks) {
      const copy = liveLists().find(task);
      if (copy && !isBehind(task, copy)) listed.set(task.hash, copy);
    }
    return { tasks, listed, at: clock.now().getTime() };
  }

  async function current(): Promise<Answer<Task>> {
    answer ??= fetchRemaining();
    const asked = answer;
    const known = await asked;
    if (Math.abs(clock.now().getTime() - known.at) < STALE_TIME_MS) return known;
    // The answer is too old. If another task of the run has fetched again meanwhile, that answer serves this one, too.
    if (answer === asked) answer = undefined;
    return current();
  }

  return async (seen: Task): Promise<Task | undefined> => {
    const known = liveLists().find(seen) && (await current());
    left.delete(seen);
    const copy = liveLists().find(seen);
    const isAsAnswered = copy !== undefined && copy === known?.listed.get(seen.hash);
    return isAsAnswered
      ? known?.tasks.find(({ hash }) => hash === seen.hash)
      : fetchTaskOrListed(seen);
  };
}
