import { notify, Overtaken, withOverlay } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { whatBecomesOf } from '../follow-ups/follow-up-texts';
import { followUpsAfter, keepFollowUps } from '../follow-ups/kept-follow-ups';
import { raiseKeptFollowUp } from '../follow-ups/raise-kept-follow-up';
import { type FollowUpKind, raiseTask } from '../follow-ups/raise-task';
import { whileAnswering } from '../follow-ups/running-answers';
import { isOpen } from '../steps/read-task';
import { tellHandled } from '../steps/tell-handled';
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

interface Surroundings<Task extends ITask> extends Omit<Answered<Task>, 'record'> {
  /** The copy that the user has answered on: what others have changed in the task since then stays. */
  seen?: Task;
  /** What was written when the task was opened; it must not arrive after the end. */
  opening?: Promise<unknown>;
  note?: string;
}

/**
 * Raises what the answer asks for and closes the task, one call after the other. Tells the user how it went, and gives
 * the task as it is closed: with an earlier answer of theirs, if that has arrived after all. A task that somebody else
 * has closed is "handled".
 */
export async function completeTask<Task extends ITask>(
  record: Task,
  completion: Completion<Task>,
  { seen, opening, note, ...surroundings }: Surroundings<Task>,
): Promise<Task | 'handled' | undefined> {
  const { before = [], after = [], ok, failed = {}, isScanned } = completion;
  const { store } = surroundings;
  const answer = seen ? changedFields(seen, record) : record;
  let answered: Answered<Task> = { ...surroundings, record };
  const asked = (followUps: FollowUp<Task>[]) =>
    followUps.filter(({ when }) => when(record, store));
  const created = new Set<FollowUpKind>();

  async function raise(followUps: FollowUp<Task>[], send: SendTask): Promise<void> {
    for (const followUp of asked(followUps)) {
      const raised = await raiseFollowUp(followUp, answered, failed, send);
      if (raised === 'created') created.add(followUp.kind);
    }
  }

  const close = () =>
    writeTask<Task>({
      seen: record,
      call: 'complete',
      isFree: isOpen,
      hasArrived: (now) => !isOpen(now) && now.user_closed === record.user_closed,
      async prepare(now) {
        await opening;
        if (seen) answered = { ...answered, record: { ...now, ...answer } };
        await raise(before, raiseTask);
        const next = asked(after).flatMap((followUp) => newTaskOf(followUp, answered) ?? []);
        await keepFollowUps(record, 'complete', next);
        return answered.record;
      },
    });

  function tellWhy(error: Error): 'handled' | undefined {
    if (error instanceof Overtaken) {
      tellHandled(note);
      return 'handled';
    }
    if (!(error instanceof FollowUpMissing)) {
      console.error(`Error when finish ${record.type.toUpperCase()} Task: `, error.message);
      notify('error', failed.complete ?? NOT_CLOSED);
    }
    return undefined;
  }

  const isNowsAnswer = (closed: Task) => closed === answered.record || isSameAnswer(closed, answer);

  const run = () =>
    whileAnswering(record, async () => {
      const closed = await close().catch(tellWhy);
      if (!closed || closed === 'handled') return closed;
      if (isNowsAnswer(closed)) await raise(after, (task) => raiseKeptFollowUp(record, task));
      else await raiseKept(record);
      return closed;
    });

  // A page from before a change of store can be come back to: what its answer asks for would be raised in the new one.
  if (store && record.store !== store.id) {
    notify(
      'warning',
      `Esta tarefa é da loja ${record.store}. Selecione essa loja para concluí-la.`,
    );
    return undefined;
  }
  const closed = await (isScanned?.(record) ? run() : withOverlay('Enviando...', run));
  if (!closed || closed === 'handled') return closed;
  if (isNowsAnswer(closed)) notify('success', ok(record, created, note));
  else notify('warning', FIRST_ANSWER);
  return closed;
}

/** Whoever answers copies the task, and changes what the answer is about. */
const changedFields = <Task extends ITask>(seen: Task, answered: Task): Partial<Task> =>
  Object.fromEntries(
    Object.entries(answered).filter(([name, value]) => value !== seen[name as keyof Task]),
  ) as Partial<Task>;

/** What was to follow from the answer that has arrived, not from the one of now. */
async function raiseKept(closed: ITask): Promise<void> {
  for (const task of await followUpsAfter(closed)) {
    const { raised } = await raiseKeptFollowUp(closed, task);
    if (raised !== 'created' && raised !== 'open')
      notify('error', whatBecomesOf(task.kind, raised));
  }
}
