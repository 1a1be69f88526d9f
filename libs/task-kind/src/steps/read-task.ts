import { fetchOnce, fetchOptional, unwrap } from '@mobile/feature-kit';
import { type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { clock, DAY_MS } from '@mobile/platform';
import { hasFewerSteps } from './history';
import { taskCenterLists } from './task-center-lists';

/** The part of a task by which the service finds it. */
export type TaskId = Pick<ITask, 'store' | 'type' | 'sku' | 'hash'> &
  Partial<Pick<ITask, 'created_at'>>;

/** Per product, the newest first. No product has as many of one kind while one of them is open. */
const MAX_TASKS = 100;

/** An entry of a tool's list (`IS_TOOL`) can be acted on like a pending task. */
export const isOpen = ({ state }: ITask): boolean => state === 'PENDING' || state === 'IS_TOOL';

/**
 * Leaves out the older tasks of the products: users wait for the answer. Services write times in their own zone, so the
 * query begins a day earlier.
 */
function createdSince(known: readonly TaskId[]) {
  const first = Math.min(...known.map(({ created_at }) => Date.parse(created_at ?? '')));
  return Number.isNaN(first) ? undefined : { $gte: new Date(first - DAY_MS).toISOString() };
}

/**
 * A SKU may be a number in one copy of a task and a text in another. The service's filter tells the two apart, and a
 * task that it doesn't find counts as gone: so it is asked for both.
 */
const skuVariants = (sku: unknown): unknown[] =>
  /^\d+$/.test(String(sku)) ? [String(sku), Number(sku)] : [sku];

/** Whether the service's search is behind what the live connection has told. */
const isOutdated = (found: ITask, told: ITask): boolean =>
  hasFewerSteps(found, told) || (isOpen(found) && !isOpen(told));

/** Asks for all tasks of the products, and picks the right ones by their hashes. */
async function findTasks<Task extends ITask>(known: readonly TaskId[]): Promise<Task[]> {
  const asked = clock.now().getTime();
  const [first] = known;
  if (!first) return [];
  const { store, type } = first;
  const skus = known.flatMap(({ sku }) => skuVariants(sku));
  // The water meter's tasks, read one at a time, have no SKU: all of the store are asked for.
  const sku = skus.length > 1 ? { $in: skus } : first.sku || undefined;
  const answer = await fetchOnce({ because: 'Each write asks again' }, (readFrom) =>
    readFrom(TasksClient).findTasksByQuery<Task>(
      { store, type, sku, created_at: createdSince(known) },
      0,
      MAX_TASKS * known.length,
    ),
  );
  // Otherwise a failure of the service would count as a missing answer, and end a run over many tasks (`runBatch`).
  const { result } = unwrap(answer, { serverErrorMeans: 'refused' });
  return known.flatMap((task) => {
    const found = result.find(({ hash }) => hash === task.hash);
    const told = taskCenterLists().findNewerCopy(task, asked) as Task | undefined;
    return (told && (!found || isOutdated(found, told)) ? told : found) ?? [];
  });
}

/**
 * The tasks as the service has them, without those that are gone. One call reads all, so they have to be of one store
 * and one kind. Throws an error when nobody can tell. Tasks that are gone stay in the lists: only their ids are `known`
 * here.
 */
export async function fetchTasks<Task extends ITask>(known: readonly TaskId[]): Promise<Task[]> {
  const tasks = await findTasks<Task>(known);
  taskCenterLists().put(...tasks);
  return tasks;
}

/** Undefined if the service no longer has it. */
export const fetchTask = async <Task extends ITask>(known: TaskId): Promise<Task | undefined> =>
  (await fetchTasks<Task>([known]))[0];

/**
 * The tasks as they are now, for a user who is waiting to act on them. After some seconds without an answer the lists'
 * copies are used, as far as a live connection keeps them. They come second: a connection can be dead before anybody
 * notices.
 */
export async function fetchTasksOrListedCopies<Task extends ITask>(
  seen: readonly Task[],
): Promise<Task[]> {
  const search = findTasks<Task>(seen);
  const answer = await fetchOptional(search);
  if (!answer) {
    const listed = seen.flatMap((task) => (taskCenterLists().find(task) as Task | undefined) ?? []);
    // An answer that comes after all isn't put into the lists: it may be older than what is written meanwhile.
    if (listed.length === seen.length) return listed;
  }
  const tasks = answer ?? (await search);
  const isGone = ({ hash }: Task) => !tasks.some((task) => task.hash === hash);
  const gone = seen.filter(isGone).map((task) => ({ ...task, state: 'CANCELED' as const }));
  taskCenterLists().put(...tasks, ...gone);
  return tasks;
}

export const fetchTaskOrListedCopy = async <Task extends ITask>(
  seen: Task,
): Promise<Task | undefined> => (await fetchTasksOrListedCopies([seen]))[0];
