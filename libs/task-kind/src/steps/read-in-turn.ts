import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { liveLists } from './live-lists';
import { readTask, readTasks } from './read-task';

/** Milliseconds. A run over many tasks takes longer, and others work on them meanwhile. */
const HOLDS = 10_000;

interface Answer<Task extends ITask> {
  tasks: Task[];
  at: number;
  /** The lists' copies at that time, in the order of the question. */
  listed: Map<string, ITask | undefined>;
}

/**
 * For a run over many tasks: tells how each is when its turn comes, with one question for all that are still to come.
 */
export function readInTurn<Task extends ITask>(tasks: readonly Task[]) {
  const left = new Set(tasks);
  let answer: Promise<Answer<Task>> | undefined;

  async function ask(): Promise<Answer<Task>> {
    const asked = [...left];
    const tasks = await readTasks(asked);
    const listed = new Map(asked.map((task) => [task.hash, liveLists().find(task)]));
    return { tasks, listed, at: clock.now().getTime() };
  }

  async function current(): Promise<Answer<Task>> {
    answer ??= ask();
    const asked = answer;
    const known = await asked;
    if (Math.abs(clock.now().getTime() - known.at) < HOLDS) return known;
    if (answer === asked) answer = undefined;
    return current();
  }

  return async (seen: Task): Promise<Task | undefined> => {
    const { tasks, listed } = await current();
    left.delete(seen);
    const hasNews = liveLists().find(seen) !== listed.get(seen.hash);
    return hasNews ? readTask(seen) : tasks.find(({ hash }) => hash === seen.hash);
  };
}
