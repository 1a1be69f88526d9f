import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { hasFewerSteps } from './history';
import { fetchTaskOrListedCopy, fetchTasksOrListedCopies } from './read-task';
import { taskCenterLists } from './task-center-lists';

/** A run over many tasks takes longer, and colleagues work on them meanwhile. */
const STALE_TIME_MS = 10_000;

interface Answer<Task extends ITask> {
  tasks: Task[];
  /** In milliseconds. */
  receivedAt: number;
  /**
   * The lists' copies when the answer came, by hash. A copy that was ahead of the answer is left out, and its task is
   * read again.
   */
  listed: Map<string, ITask>;
}

/**
 * Gives the function that reads each task of a run over many just before it is written. One call reads all that are
 * still to come, and its answer serves them for some seconds. A task is read by itself if the live connection has told
 * of a change to it since, or if there is no live connection. While the service is silent, the lists' copies are given
 * (`…OrListedCopies`).
 */
export function createBatchReader<Task extends ITask>(tasks: readonly Task[]) {
  const remaining = new Set(tasks);
  let latest: Promise<Answer<Task>> | undefined;

  async function fetchRemaining(): Promise<Answer<Task>> {
    const tasks = await fetchTasksOrListedCopies([...remaining]);
    const listed = new Map<string, ITask>();
    for (const task of tasks) {
      const copy = taskCenterLists().find(task);
      if (copy && !hasFewerSteps(task, copy)) listed.set(task.hash, copy);
    }
    return { tasks, listed, receivedAt: clock.now().getTime() };
  }

  async function getFreshAnswer(): Promise<Answer<Task>> {
    // If this call fails, so do all tasks of the run that rely on it.
    latest ??= fetchRemaining();
    const awaited = latest;
    const answer = await awaited;
    if (clock.elapsedSince(answer.receivedAt) < STALE_TIME_MS) return answer;
    // If another task of the run has fetched again meanwhile, that answer serves this one, too.
    if (latest === awaited) latest = undefined;
    return getFreshAnswer();
  }

  return async (seen: Task): Promise<Task | undefined> => {
    // Without a live connection `find` gives nothing, and the task is read by itself, below.
    const answer = taskCenterLists().find(seen) && (await getFreshAnswer());
    remaining.delete(seen);
    const copy = taskCenterLists().find(seen);
    const isUnchanged = copy !== undefined && copy === answer?.listed.get(seen.hash);
    return isUnchanged
      ? answer?.tasks.find(({ hash }) => hash === seen.hash)
      : fetchTaskOrListedCopy(seen);
  };
}
