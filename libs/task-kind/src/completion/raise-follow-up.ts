import { notify } from '@mobile/feature-kit';
import type { IStore, ITask } from '@mobile/ondra-br-common-components';
import { FOLLOW_UP_TEXTS, followUpFailureText } from '../follow-ups/follow-up-texts';
import type { FollowUpKind, NewTask, RaiseOutcome, raiseTask } from '../follow-ups/raise-task';
import type { FoundProduct } from '../kind/use-task-product';
import type { Completion, FollowUp, FollowUpSubject } from './completion';
import { followUpProduct } from './follow-up-product';
import { labelRequest } from './label-request';

/** A task with the user's answer, and what is known of its product. */
export interface Answered<Task extends ITask> extends FoundProduct {
  record: Task;
  store?: IStore;
}

/** How the new task is sent: at once, or as one that the device keeps until the service has it. */
export type SendTask = (task: NewTask) => ReturnType<typeof raiseTask>;

/** Thrown when a follow-up fails without which the task stays open. The user has been told by then. */
export class FollowUpMissing extends Error {}

/**
 * A label (`ee`) tells the product's prices, also that at the tills (`dizezuvu`); other kinds tell what the product is.
 */
const describeProduct = (
  kind: FollowUpKind,
  { record, product, dizezuvu }: Answered<ITask>,
): FollowUpSubject =>
  kind === 'ee'
    ? labelRequest(record, product, dizezuvu)
    : { product: followUpProduct(record, product) };

/** Undefined if the services' record of the product is too broken to make a task. */
export function newTaskOf<Task extends ITask>(
  { kind, origin, describe }: FollowUp<Task>,
  answered: Answered<Task>,
): NewTask | undefined {
  const { record, store } = answered;
  try {
    const { product, data } = describe
      ? describe(record, answered)
      : describeProduct(kind, answered);
    return { kind, product, data: { ...data, origin }, store };
  } catch (error) {
    console.error(`No ${kind} task can be made of ${record.hash}: ${(error as Error).message}`);
    return undefined;
  }
}

const IMPOSSIBLE = { raised: 'refused', message: 'No task can be made of this product' } as const;

/** The user hears only what is not as expected. */
export async function raiseFollowUp<Task extends ITask>(
  followUp: FollowUp<Task>,
  answered: Answered<Task>,
  failureTexts: Completion['failureTexts'] = {},
  send: SendTask,
): Promise<RaiseOutcome> {
  const { kind, ifAlreadyOpen, onFail } = followUp;
  const task = newTaskOf(followUp, answered);
  const { raised, message } = task ? await send(task) : IMPOSSIBLE;
  if (raised === 'open' && ifAlreadyOpen === 'warn')
    notify('warning', FOLLOW_UP_TEXTS[kind].pending);
  if (raised === 'open' || raised === 'created') return raised;

  const { type } = answered.record;
  // The console's texts stay: they name the kind of the answered task, but "ee" for the label of an `asv` task.
  const taskName = kind === 'ee' && type === 'asv' ? kind : type.toUpperCase();
  console.error(`Error when finish ${taskName} Task: `, message);
  if (onFail === 'tell') notify('error', followUpFailureText(kind, raised));
  if (onFail === 'keep task open') {
    notify('error', failureTexts[kind] ?? FOLLOW_UP_TEXTS[kind].failed);
    throw new FollowUpMissing(message);
  }
  return raised;
}
