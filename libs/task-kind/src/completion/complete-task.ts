import { notify, withOverlay } from '@mobile/feature-kit';
import type {
  IStore,
  ITask,
  ITaskCustomData,
  TaskProduct,
} from '@mobile/ondra-br-common-components';
import { followTask } from '../follow-ups/follow-task';
import { FOLLOW_UP_TEXTS, whatBecomesOf, whyNotClosed } from '../follow-ups/follow-up-texts';
import { keepTasks } from '../follow-ups/kept-tasks';
import { type FollowUpKind, type NewTask, raiseTask } from '../follow-ups/raise-task';
import { whileAnswering } from '../follow-ups/running-answers';
import type { FoundProduct } from '../kind/use-task-product';
import { isOpen, readTask } from '../steps/read-task';
import { sendRecord } from '../steps/send-record';
import { tellHandled } from '../steps/tell-handled';
import { followUpProduct } from './follow-up-product';
import { labelRequest } from './label-request';

const NOT_CLOSED = 'Não foi possível tratar o alerta. Tente novamente em alguns instantes.';

/** What a new task says of its product, and the price that a label shall show. */
export interface FollowUpSubject {
  product: TaskProduct;
  data?: ITaskCustomData['ee'];
}

/** A task that the answer to this one raises. */
export interface FollowUp<Task extends ITask = ITask> {
  kind: FollowUpKind;
  /** What it says it comes from. */
  origin: string;
  when(record: Task, store?: IStore): boolean | undefined;
  /** The product has an open task of that kind already. */
  on409: 'warn' | 'silent';
  /** Stops before the task is closed; or the task stays closed, and the user hears of it or not. */
  onFail: 'stop' | 'ignore' | 'tell';
  /** For a kind that knows more of the product than others. */
  about?(record: Task, found: FoundProduct): FollowUpSubject;
}

export interface Completion<Task extends ITask = ITask> {
  before?: FollowUp<Task>[];
  after?: FollowUp<Task>[];
  /** What the kind writes into a closed task, over what all kinds do. */
  closing?(now: Date): Partial<Task>;
  /**
   * Tells of the success; `created` has the follow-ups that are new, `note` is what the user's answer has led to
   * before.
   */
  ok(record: Task, created: Set<FollowUpKind>, note?: string): string;
  /** Tells what kept the task open, where a kind has words of its own. */
  failed?: Partial<Record<FollowUpKind | 'complete', string>>;
  /** Something else that the analytics count when the task is closed. */
  event?(record: Task): string | undefined;
  /** The scanner is still open, with an overlay of its own. */
  isScanned?(record: Task): boolean;
}

interface Surroundings extends FoundProduct {
  store?: IStore;
  /** What was written when the task was opened; it must not arrive after the end. */
  opening?: Promise<unknown>;
  note?: string;
}

/** A label tells of prices, all else of the product. */
const aboutOf = (
  kind: FollowUpKind,
  record: ITask,
  { product, dizezuvu }: FoundProduct,
): FollowUpSubject =>
  kind === 'ee'
    ? labelRequest(record, product, dizezuvu)
    : { product: followUpProduct(record, product) };

/** Raises what the answer asks for and closes the task, one call after the other. Tells the user how it went. */
export async function completeTask<Task extends ITask>(
  record: Task,
  completion: Completion<Task>,
  { store, opening, note, ...found }: Surroundings,
): Promise<boolean> {
  const { before = [], after = [], ok, failed = {}, isScanned } = completion;
  const created = new Set<FollowUpKind>();
  const log = (message: string, type = record.type.toUpperCase()) =>
    console.error(`Error when finish ${type} Task: `, message);

  const isAskedFor = ({ when }: FollowUp<Task>) => when(record, store);

  function taskOf({ kind, origin, about }: FollowUp<Task>): NewTask {
    const { product, data } = about ? about(record, found) : aboutOf(kind, record, found);
    return { kind, product, data: { ...data, origin } };
  }

  /** Whether the next step may come. */
  async function raise(followUp: FollowUp<Task>, send: typeof raiseTask): Promise<boolean> {
    const { kind, on409, onFail } = followUp;
    const { raised, message } = await send(taskOf(followUp));
    if (raised === 'created') {
      created.add(kind);
      return true;
    }
    if (raised === 'open') {
      if (on409 === 'warn') notify('warning', FOLLOW_UP_TEXTS[kind].pending);
      return true;
    }
    log(message, kind === 'ee' ? kind : undefined);
    if (onFail === 'stop') notify('error', whyNotClosed(kind, raised, failed[kind]));
    if (onFail === 'tell') notify('error', whatBecomesOf(kind, raised));
    return onFail !== 'stop';
  }

  function fail(message: string): false {
    log(message);
    notify('error', failed.complete ?? NOT_CLOSED);
    return false;
  }

  async function close(): Promise<boolean> {
    await opening;
    const now = await readTask(record);
    if (now.status >= 400) return fail(now.message);
    if (!now.task || !isOpen(now.task)) {
      // An earlier try may have arrived after all, though its answer was lost.
      const isMine = now.task?.user_closed === record.user_closed;
      if (!isMine) tellHandled();
      return isMine;
    }
    for (const followUp of before.filter(isAskedFor)) {
      if (!(await raise(followUp, raiseTask))) return false;
    }
    await keepTasks(record, 'complete', after.filter(isAskedFor).map(taskOf));
    const { status, message } = await sendRecord(record, 'complete');
    return status < 400 || fail(message);
  }

  const run = () =>
    whileAnswering(record, async () => {
      if (!(await close())) return false;
      for (const followUp of after.filter(isAskedFor)) {
        await raise(followUp, (task) => followTask(record, task));
      }
      return true;
    });

  // A page from before a change of store can be come back to: what its answer asks for would be raised in the new one.
  if (store && record.store !== store.id) {
    notify(
      'warning',
      `Esta tarefa é da loja ${record.store}. Selecione essa loja para concluí-la.`,
    );
    return false;
  }
  const isDone = await (isScanned?.(record) ? run() : withOverlay('Enviando...', run));
  if (isDone) notify('success', ok(record, created, note));
  return isDone;
}
