import { fetchOptional, write } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { fetchTasks, isOpen, type OpenedTask } from '@mobile/task-kind';
import type { IClearance } from './clearance';

export const asViewed = (task: IClearance): IClearance => ({ ...task, internal_status: 'VIEWED' });

const isNew = ({ internal_status }: IClearance) => internal_status === 'NOT_VIEWED';

/** Within this time the mark arrives, or not at all. */
const TIMEOUT_SECONDS = 5;

/**
 * Tells the service that the task was viewed. The service takes tasks whole: if a colleague finishes the task before
 * this mark arrives, the mark would open it again. So the mark is set on the task as the service has it now, and
 * arrives soon or not at all.
 */
async function sendViewed(seen: IClearance): Promise<void> {
  let now = seen;
  await write({
    async hasConflict() {
      const [task] = (await fetchOptional(fetchTasks<IClearance>([seen]))) ?? [];
      if (task) now = task;
      return !task || !isOpen(task) || !isNew(task);
    },
    // Without `unwrap`: a refused mark does no harm.
    send: (writeTo) => writeTo(TasksClient).update(asViewed(now), TIMEOUT_SECONDS),
    findSent: { skippedBecause: 'If the mark is lost, the next person to open the task sets it' },
  }).catch(({ message }: Error) => console.error('The task is not marked as viewed: ', message));
}

/** The service is told only the first time, and the task can't be closed before it knows. */
export const markViewed = (task: IClearance): OpenedTask<IClearance> => ({
  task: asViewed(task),
  reported: isNew(task) ? sendViewed(task) : undefined,
});
