import { ConflictError, notify, withOverlay } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { followUpFailureText } from '../follow-ups/follow-up-texts';
import { keepFollowUps, keptFollowUpsOf } from '../follow-ups/kept-follow-ups';
import { raiseKeptFollowUp } from '../follow-ups/raise-kept-follow-up';
import { type FollowUpKind, raiseTask } from '../follow-ups/raise-task';
import { withKeptFollowUpsOnHold } from '../follow-ups/running-answers';
import { notifyAlreadyHandled } from '../steps/notify-already-handled';
import { isOpen } from '../steps/read-task';
import { writeTask } from '../steps/write-task';
import type { Completion, FollowUp } from './completion';
import { isSameAnswer } from './is-same-answer';
import {
  type Answered,
  FollowUpMissing,
  newTaskOf,
  raiseFollowUp,
  type SendTask,
} from './raise-follow-up';

const NOT_CLOSED = 'Não foi possível tratar o alerta. Tente novamente em alguns instantes.';
const FIRST_ANSWER = 'Este alerta já foi tratado com a sua primeira resposta.';

interface CompletionContext<Task extends ITask> extends Omit<Answered<Task>, 'record'> {
  /**
   * The task as the user saw it while answering: what others have changed since stays. Without it, the record goes out
   * as it is.
   */
  seen?: Task;
  /** Tells the service that the user has opened the task. Never rejects, and has to end before the task is closed. */
  opening?: Promise<unknown>;
  /** The ERP's message, shown with the success, if a part of the answer went there first. */
  note?: string;
}

/**
 * Closes a task with the user's answer in it, and tells the user how it went:
 * 1. The task is read again. If a colleague has closed it, nothing is sent.
 * 2. The follow-ups without which it must not be closed (`raiseBefore`) are raised. At another try the service refuses
 *    them, which counts as raised.
 * 3. The later follow-ups (`raiseAfter`) are noted on the device, in case the app ends before they are raised.
 * 4. The task is closed.
 * 5. The noted follow-ups are raised.
 * If an earlier try has closed the task although its answer was lost, that first answer counts, and its follow-ups are
 * raised in place of the new answer's.
 * Gives the closed task, 'handled' if a colleague has closed it, and undefined if it still seems open.
 */
export async function completeTask<Task extends ITask>(
  record: Task,
  completion: Completion<Task>,
  { seen, opening, note, ...context }: CompletionContext<Task>,
): Promise<Task | 'handled' | undefined> {
  const {
    raiseBefore = [],
    raiseAfter = [],
    successText,
    failureTexts = {},
    isScanned,
  } = completion;
  const { store } = context;

  const answer = seen ? changedFields(seen, record) : record;
  /** From step 2 on, this is the answer on top of the task as it was just read. */
  let answered: Answered<Task> = { ...context, record };
  const askedFor = (followUps: FollowUp<Task>[]) =>
    followUps.filter(({ when }) => when(record, store));
  const created = new Set<FollowUpKind>();

  async function raise(followUps: FollowUp<Task>[], send: SendTask): Promise<void> {
    for (const followUp of askedFor(followUps)) {
      const raised = await raiseFollowUp(followUp, answered, failureTexts, send);
      if (raised === 'created') created.add(followUp.kind);
    }
  }

  const close = () =>
    writeTask<Task>({
      seen: record, // only says which task it is
      method: 'complete',
      canWrite: isOpen,
      hasArrived: (now) => !isOpen(now) && now.user_closed === record.user_closed,
      async prepare(now) {
        await opening;
        if (seen) answered = { ...answered, record: { ...now, ...answer } };
        await raise(raiseBefore, raiseTask);
        const newTasks = askedFor(raiseAfter).flatMap(
          (followUp) => newTaskOf(followUp, answered) ?? [],
        );
        await keepFollowUps(record, 'complete', newTasks);
        return answered.record;
      },
    });

  function notifyFailure(error: Error): 'handled' | undefined {
    if (error instanceof ConflictError) {
      notifyAlreadyHandled(note);
      return 'handled';
    }
    // Of a missing follow-up the user has been told.
    if (!(error instanceof FollowUpMissing)) {
      console.error(`Error when finish ${record.type.toUpperCase()} Task: `, error.message);
      notify('error', failureTexts.complete ?? NOT_CLOSED);
    }
    return undefined;
  }

  /** `writeTask` gives the record that was sent now, or the task as an earlier try has closed it. */
  const hasThisAnswer = (closed: Task) =>
    closed === answered.record || isSameAnswer(closed, answer);

  const run = () =>
    withKeptFollowUpsOnHold(record, async () => {
      const closed = await close().catch(notifyFailure);
      if (!closed || closed === 'handled') return closed;
      if (hasThisAnswer(closed)) await raise(raiseAfter, (task) => raiseKeptFollowUp(record, task));
      else await raiseFirstFollowUps(record);
      return closed;
    });

  // After a scan, the scanner shows an overlay of its own.
  const closed = await (isScanned?.(record) ? run() : withOverlay('Enviando...', run));
  if (!closed || closed === 'handled') return closed;
  if (hasThisAnswer(closed)) notify('success', successText(record, created, note));
  else notify('warning', FIRST_ANSWER);
  return closed;
}

/** The user's answer: all that differs from the copy on which it was given. */
const changedFields = <Task extends ITask>(seen: Task, answered: Task): Partial<Task> =>
  Object.fromEntries(
    Object.entries(answered).filter(([name, value]) => value !== seen[name as keyof Task]),
  ) as Partial<Task>;

/** Raises the follow-ups of the first answer, noted on the device when it was sent. */
async function raiseFirstFollowUps(closed: ITask): Promise<void> {
  for (const task of await keptFollowUpsOf(closed)) {
    const { raised } = await raiseKeptFollowUp(closed, task);
    if (raised !== 'created' && raised !== 'open')
      notify('error', followUpFailureText(task.kind, raised));
  }
}
