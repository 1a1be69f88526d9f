import {
  type FormId,
  type FormSubject,
  formDrafts,
  pendingWork,
  useDraft,
} from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';

const subjectOf = ({ store, hash }: ITask): FormSubject => ({ storeId: store, subject: hash });

/** Tells the steps of a task apart. It can come back to a status that it had before, but then its history is longer. */
const stepOf = ({ internal_status, history = [] }: ITask) =>
  `${internal_status ?? ''} ${history.length}`;

/** The form in which stock is counted, whatever the kind. A count is only true for the day on which it was made. */
const COUNT = 'count';

/**
 * The id of a form about a task on the device. Another step of the task means another id, so that a form from before
 * that step isn't found any more.
 */
export const taskFormId = (task: ITask | undefined, form: string): FormId | undefined =>
  task?.hash
    ? { ...subjectOf(task), form, step: stepOf(task), ...(form === COUNT && { isOfDay: true }) }
    : undefined;

/**
 * State of a form about a task, which outlives the app. Once somebody has taken the task on, the form is blank: a count
 * from before must not pass for one of now.
 */
export const useTaskDraft = <Typed>(task: ITask | undefined, form: string, blank: Typed) =>
  useDraft(taskFormId(task, form), blank);

/**
 * Remembers what another service was sent about a task that is still open, so that nobody sends it twice. It stays when
 * the user leaves the page, and goes once the task is written.
 */
export const usePendingTaskWork = <Sent>(task: ITask, name: string, nothingSent: Sent) =>
  useDraft({ ...subjectOf(task), form: name }, nothingSent, pendingWork);

/** Forgets all that the device holds about a task, once the service has the user's step. */
export async function removeTaskDrafts(task: ITask): Promise<void> {
  await Promise.all([
    formDrafts.removeForUser(subjectOf(task)),
    pendingWork.removeForUser(subjectOf(task)),
  ]);
}
