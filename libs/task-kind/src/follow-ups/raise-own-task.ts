import { UnknownOutcomeError } from '@mobile/feature-kit';
import type { CreatableKind, ITask } from '@mobile/ondra-br-common-components';
import { type NewTask, raiseTask } from './raise-task';

/**
 * The product has an open task of the kind already. It may be this very one: Android's web view sends a call again by
 * itself when the line breaks before the answer, and then hears only what the service says to the second.
 */
export class AlreadyOpen extends UnknownOutcomeError {}

/**
 * `raiseTask` for use inside `write`, which looks for the task itself after a lost answer: raises an error unless the
 * service has told of a new task.
 */
export async function raiseOwnTask<Kind extends CreatableKind>(
  task: NewTask<Kind>,
): Promise<ITask | undefined> {
  const { raised, data, message } = await raiseTask(task);
  if (raised === 'created') return data;
  if (raised === 'open') throw new AlreadyOpen(message);
  throw raised === 'refused' ? new Error(message) : new UnknownOutcomeError(message);
}
