import {
  type FormId,
  type FormSubject,
  formDrafts,
  pendingWork,
  useDraft,
} from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';

const subjectOf = ({ store, hash }: ITask): FormSubject => ({ storeId: store, subject: hash });

/** Tells a task's steps apart: when the task comes back to an earlier status, its history is longer. */
const stepOf = ({ internal_status, history = [] }: ITask) =>
  `${internal_status ?? ''} ${history.length}`;

/** The form in which stock is counted, whatever the kind. A count only holds for its day. */
const COUNT = 'count';

/**
 * The id of a form about a task on the device. It changes with the task's step, so that a form from before isn't found
 * any more.
 */
export const taskFormId = (task: ITask | undefined, form: string): FormId | undefined =>
  task?.hash
    ? { ...subjectOf(task), form, step: stepOf(task), ...(form === COUNT && { isOfDay: true }) }
    : undefined;

/**
 * State of a form that outlives the app. Once somebody has taken the task on, the form is blank: a count from before
 * must not pass for one of now.
 */
export const useTaskDraft = <Typed>(task: ITask | undefined, form: string, blank: Typed) =>
  useDraft(taskFormId(task, form), blank);

/**
 * Remembers what another service was sent about an open task, so that nobody sends it twice. It outlives the page, and
 * goes once the task is written.
 */
export const usePendingTaskWork = <Sent>(task: ITask, name: string, nothingSent: Sent) =>
  useDraft({ ...subjectOf(task), form: name }, nothingSent, pendingWork);

/** To be called once the service has the user's step. */
export async function removeTaskDrafts(task: ITask): Promise<void> {
  await Promise.all([
    formDrafts.removeForUser(subjectOf(task)),
    pendingWork.removeForUser(subjectOf(task)),
  ]);
}
