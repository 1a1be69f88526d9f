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
 * The task as the service has it; nothing if it no longer has it. Raises when nobody can tell. The service looks among a
 * store's tasks for a product, and which of them it is the phone finds out.
 */
export async function fetchTask<Task extends ITask>(known: TaskId): Promise<Task | undefined> {
  const { store, type, hash } = known;
  const sku = known.sku || undefined;
  const answer = await TasksClient.findTasksByQuery<Task>({ store, type, sku }, 0, MOST);
  const tasks = readableTasks<Task>(answerOf(answer, ONLY_SILENCE)?.result);
  if (!tasks) throw new Error('The service gives no list of tasks');
  const task = tasks.find((listed) => listed.hash === hash);
  if (task) liveLists().put(task);
  return task;
}

/** The task as it is now, which may be further than the copy that the user looks at. */
export const readTask = async <Task extends ITask>(seen: Task): Promise<Task | undefined> =>
  (liveLists().find(seen) as Task | undefined) ?? fetchTask<Task>(seen);
