import { TasksClient } from '@mobile/ondra-br-common-components';
import { isOpen, readTask } from '@mobile/task-kind';
import type { IClearance } from './clearance';

export const asViewed = (task: IClearance): IClearance => ({ ...task, internal_status: 'VIEWED' });

const isNew = ({ internal_status }: IClearance) => internal_status === 'NOT_VIEWED';

/** The copy in the list may be old: what others have done with the task since must not be written over. */
async function tellViewed(seen: IClearance): Promise<void> {
  const { task } = await readTask(seen);
  if (task && isOpen(task) && isNew(task)) await TasksClient.update(asViewed(task));
}

/** Tells the others that somebody has looked at it, the first time. */
export const markViewed = (task: IClearance) => ({
  task: asViewed(task),
  told: isNew(task) ? tellViewed(task) : undefined,
});
