import { answerOf, ONLY_SILENCE } from '@mobile/feature-kit';
import { type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { readableTasks } from '../rules/readable-tasks';
import { liveLists } from './live-lists';

/** What tells a task from all others. */
export type TaskId = Pick<ITask, 'store' | 'type' | 'sku' | 'hash'>;

/** Newest first, many more than a product has of one kind while one of them is still of interest. */
const MOST = 100;

/** Also an entry of a tool's list can still be acted on. */
export const isOpen = ({ state }: ITask): boolean => state === 'PENDING' || state === 'IS_TOOL';

/**
 * A store's tasks of one kind as the service has them, with one question for all; without those it no longer has. Raises
 * when nobody can tell. The service looks for the products, and which of their tasks it is the phone finds out.
 */
export async function fetchTasks<Task extends ITask>(known: readonly TaskId[]): Promise<Task[]> {
  const [first] = known;
  if (!first) return [];
  const { store, type } = first;
  const skus = known.map(({ sku }) => sku);
  const sku = skus.length > 1 ? { $in: skus } : first.sku || undefined;
  const answer = await TasksClient.findTasksByQuery<Task>(
    { store, type, sku },
    0,
    MOST * known.length,
  );
  const listed = readableTasks<Task>(answerOf(answer, ONLY_SILENCE)?.result);
  if (!listed) throw new Error('The service gives no list of tasks');
  const tasks = known.flatMap(({ hash }) => listed.find((task) => task.hash === hash) ?? []);
  for (const task of tasks) liveLists().put(task);
  return tasks;
}

/** The task as the service has it; nothing if it no longer has it. Raises when nobody can tell. */
export const fetchTask = async <Task extends ITask>(known: TaskId): Promise<Task | undefined> =>
  (await fetchTasks<Task>([known]))[0];

/** The tasks as they are now, which may be further than the copies that the user looks at. */
export async function readTasks<Task extends ITask>(seen: readonly Task[]): Promise<Task[]> {
  const live = seen.map((task) => liveLists().find(task) as Task | undefined);
  const fetched = await fetchTasks<Task>(seen.filter((_, at) => !live[at]));
  return seen.flatMap(
    ({ hash }, at) => live[at] ?? fetched.find((task) => task.hash === hash) ?? [],
  );
}

export const readTask = async <Task extends ITask>(seen: Task): Promise<Task | undefined> =>
  (await readTasks([seen]))[0];
