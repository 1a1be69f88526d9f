import { answerOf, askBriefly, askOnce, ONLY_SILENCE } from '@mobile/feature-kit';
import { type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { readableTasks } from '../rules/readable-tasks';
import { isBehind } from './history';
import { liveLists } from './live-lists';

/** What tells a task from all others. */
export type TaskId = Pick<ITask, 'store' | 'type' | 'sku' | 'hash'> &
  Partial<Pick<ITask, 'created_at'>>;

/** Newest first, many more than a product has of one kind while one of them is still of interest. */
const MOST = 100;
/** Milliseconds, for services that write times in their own zone. */
const DAY = 24 * 60 * 60_000;

/** Also an entry of a tool's list can still be acted on. */
export const isOpen = ({ state }: ITask): boolean => state === 'PENDING' || state === 'IS_TOOL';

/** Everybody waits for the answer: it leaves out what the products had before. */
function createdSince(known: readonly TaskId[]) {
  const first = Math.min(...known.map(({ created_at }) => Date.parse(created_at ?? '')));
  return Number.isNaN(first) ? undefined : { $gte: new Date(first - DAY).toISOString() };
}

/**
 * What is told of a task may have a number where the service keeps a text, or the other way round: its filter knows no
 * such kinship, and a task that it doesn't find counts as gone.
 */
const bothWritings = (sku: unknown): unknown[] =>
  /^\d+$/.test(String(sku)) ? [String(sku), Number(sku)] : [sku];

/** The service's search may not have heard yet what a live line has told. */
const isOutdated = (found: ITask, told: ITask): boolean =>
  isBehind(found, told) || (isOpen(found) && !isOpen(told));

/** The service looks for the products, and which of their tasks it is the phone finds out. */
async function findTasks<Task extends ITask>(known: readonly TaskId[]): Promise<Task[]> {
  const asked = clock.now().getTime();
  const [first] = known;
  if (!first) return [];
  const { store, type } = first;
  const skus = known.flatMap(({ sku }) => bothWritings(sku));
  const sku = skus.length > 1 ? { $in: skus } : first.sku || undefined;
  const answer = await askOnce({ because: 'It is asked anew before each write' }, (from) =>
    from(TasksClient).findTasksByQuery<Task>(
      { store, type, sku, created_at: createdSince(known) },
      0,
      MOST * known.length,
    ),
  );
  const listed = readableTasks<Task>(answerOf(answer, ONLY_SILENCE)?.result);
  if (!listed) throw new Error('The service gives no list of tasks');
  return known.flatMap((task) => {
    const found = listed.find(({ hash }) => hash === task.hash);
    const told = liveLists().findNews(task, asked) as Task | undefined;
    return (told && (!found || isOutdated(found, told)) ? told : found) ?? [];
  });
}

/**
 * A store's tasks of one kind as the service has them, with one question for all; without those it no longer has. Raises
 * when nobody can tell.
 */
export async function fetchTasks<Task extends ITask>(known: readonly TaskId[]): Promise<Task[]> {
  const tasks = await findTasks<Task>(known);
  liveLists().put(...tasks);
  return tasks;
}

/** The task as the service has it; nothing if it no longer has it. Raises when nobody can tell. */
export const fetchTask = async <Task extends ITask>(known: TaskId): Promise<Task | undefined> =>
  (await fetchTasks<Task>([known]))[0];

/**
 * The tasks as they are now, which may be further than the copies that the user looks at. A live line can be dead for a
 * while before anybody notices: the lists' copies stand in only where the service itself has no answer.
 */
export async function readTasks<Task extends ITask>(seen: readonly Task[]): Promise<Task[]> {
  const question = findTasks<Task>(seen);
  const answer = await askBriefly(question);
  if (!answer) {
    const listed = seen.flatMap((task) => (liveLists().find(task) as Task | undefined) ?? []);
    // What is answered after all may be older than what is written meanwhile: no list hears of it.
    if (listed.length === seen.length) return listed;
  }
  const tasks = answer ?? (await question);
  const isGone = ({ hash }: Task) => !tasks.some((task) => task.hash === hash);
  const gone = seen.filter(isGone).map((task) => ({ ...task, state: 'CANCELED' as const }));
  liveLists().put(...tasks, ...gone);
  return tasks;
}

export const readTask = async <Task extends ITask>(seen: Task): Promise<Task | undefined> =>
  (await readTasks([seen]))[0];
