import {
  type FormId,
  type FormSubject,
  formDrafts,
  unsettled,
  useDraft,
} from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';

const subjectOf = ({ store, hash }: ITask): FormSubject => ({ storeId: store, subject: hash });

/** A task that comes back to a step it has been at before has a longer history. */
const stepOf = ({ internal_status, history = [] }: ITask) =>
  `${internal_status ?? ''} ${history.length}`;

/** The form in which stock is counted, whatever the kind. */
const COUNT = 'count';

/** By this id a form about a task is found again, until somebody takes the task on. */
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
 * State of what another service has, or may have, about a task that is still open. It stays until the task is written,
 * whoever leaves its page.
 */
export const useTaskDebt = <Debt>(task: ITask, name: string, none: Debt) =>
  useDraft({ ...subjectOf(task), form: name }, none, unsettled);

/** Once the service has the user's step. */
export async function dropTaskDrafts(task: ITask): Promise<void> {
  await Promise.all([formDrafts.drop(subjectOf(task)), unsettled.drop(subjectOf(task))]);
}
