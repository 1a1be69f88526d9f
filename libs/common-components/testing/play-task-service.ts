import { Query } from 'mingo';
import type { ITask } from '../src/clients/records';
import { type Call, playServices } from './play-services';

/** What comes in place of the service's own answer. */
interface Fault {
  status: number;
  /** The service has done what it was asked before its answer is lost; else it never heard of the call. */
  isProcessed?: boolean;
}

type Fields = Record<string, unknown>;

const ISO_DATE = /^\d{4}-\d\d-\d\dT/;
const asDate = (value: unknown) =>
  typeof value === 'string' && ISO_DATE.test(value) ? new Date(value) : value;

/** The service keeps these as dates, and so tells them in UTC, whatever zone they came in. */
const DATES = ['created_at', 'updated_at', 'date_closed'];
const withDates = (task: Partial<ITask>) =>
  Object.fromEntries(
    Object.entries(task).map(([name, value]) => [
      name,
      DATES.includes(name) ? asDate(value) : value,
    ]),
  );
const withDatesInside = (query: Fields): Fields =>
  JSON.parse(JSON.stringify(query), (_, value) => asDate(value));

const isOpen = ({ state }: Fields) => state === 'PENDING' || state === 'IS_TOOL';

/**
 * Plays the task service for one test. It keeps what it is sent, answers queries from that, and refuses a second task
 * of a kind for one product while the first is pending.
 */
export function playTaskService(...tasks: Partial<ITask>[]) {
  const kept = new Map<unknown, Fields>();
  const writes: Call[] = [];
  let faultOf: (call: Call) => Fault | undefined = () => undefined;

  /** As if a colleague had raised these tasks, or replaced those with the same `hash`. */
  function put(...changed: Partial<ITask>[]): void {
    for (const task of changed) kept.set(task.hash, withDates(task));
  }
  put(...tasks);

  const find = (query: Fields) =>
    new Query(withDatesInside(query)).find<Fields>([...kept.values()]);

  function inject(task: ITask) {
    const { store, type, sku } = task;
    if (find({ store, type, sku, state: 'PENDING' }).all().length > 0) return { status: 409 };
    const raised = { ...task, _id: `id ${kept.size}`, hash: `raised ${kept.size}` };
    put(raised);
    return { body: raised };
  }

  function write(task: ITask) {
    if (!kept.has(task.hash)) return { status: 404 };
    put(task);
    return { body: { success: true } };
  }

  function answer({ path, body }: Call) {
    if (path.includes('/fetch/tasks/query')) {
      const { query, sort, skip, limit } = body;
      return { body: { result: find(query).sort(sort).skip(skip).limit(limit).all() } };
    }
    if (path.includes('/inject/')) return inject(body);
    if (path.includes('/manage/update')) return write(body);
    if (path.includes('/manage/complete')) {
      // The app may send a final state itself.
      return write(isOpen(body) ? { ...body, state: 'COMPLETED' } : body);
    }
    if (path.includes('/ee/print')) {
      for (const job of body.tasks) put({ ...job, state: 'PROCESSING' });
      return { body: { success: true } };
    }
    throw new Error(`The task service of unit tests doesn't know ${path}`);
  }

  playServices((call) => {
    if (!call.path.includes('/fetch/')) writes.push(call);
    const fault = faultOf(call);
    if (!fault) return answer(call);
    if (fault.isProcessed) answer(call);
    return { status: fault.status, body: {} };
  });

  return {
    put,
    /** A task as the service has it now. */
    get: (hash: string) => kept.get(hash),
    /** The calls that were to change something, whatever came of them. */
    writes,
    /** From now on, the calls for which this gives a fault go wrong. */
    failWhen(fault: typeof faultOf): void {
      faultOf = fault;
    },
  };
}
