import { UnknownOutcomeError, unwrap, write } from '@mobile/feature-kit';
import { type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { NO_ANSWER } from '@mobile/platform';
import { removeTaskDrafts } from '../drafts/task-drafts';
import { fetchTask, fetchTaskOrListedCopy, isOpen } from './read-task';
import { taskCenterLists } from './task-center-lists';
import { type WriteMethod, wasWritten } from './was-written';

export interface TaskWrite<Task extends ITask> {
  /** The copy that the user has decided on. */
  seen: Task;
  method?: WriteMethod;
  /** `fetchTaskOrListedCopy` if missing; a run over many tasks reads them together. */
  read?(): Promise<Task | undefined>;
  /** Whether the task is still where the user saw it. */
  canWrite(now: Task): boolean;
  /** Whether an earlier try has arrived, though its answer was lost. */
  hasArrived?(now: Task): boolean;
  /** Makes what is sent. If it throws an error, nothing is sent. */
  prepare(now: Task): Task | Promise<Task>;
}

/**
 * Writes a whole task, unless a colleague has taken it on since the user saw it. After a lost answer the service is
 * asked whether it has the task, so that nothing is done twice. Gives the task as it was sent, or the service's copy if
 * an earlier try had arrived.
 */
export async function writeTask<Task extends ITask>(what: TaskWrite<Task>): Promise<Task> {
  const {
    seen,
    method = 'update',
    read = () => fetchTaskOrListedCopy(seen),
    canWrite,
    prepare,
  } = what;
  const { hasArrived = () => false } = what;
  let now: Task | undefined;
  let sent: Task | undefined;
  let status = NO_ANSWER;
  /** The service has answered with a failure, and its copy shows that it took nothing. */
  let isRefused = false;

  const written = await write<Task>({
    retryKey: `${method} ${seen.store} ${seen.hash}`,
    async hasConflict() {
      now ??= await read();
      return !now || !(hasArrived(now) || canWrite(now));
    },
    async send(writeTo) {
      if (now && hasArrived(now)) return now;
      // `hasConflict` has set `now`.
      sent = await prepare(now ?? seen);
      const answer = await writeTo(TasksClient)[method](sent);
      status = answer.status;
      unwrap(answer);
      return sent;
    },
    /**
     * Runs after `send` if no answer came, or a failure of the service itself (from 500 on). The next try begins with
     * it, and hasn't `sent` anything by then.
     */
    async findSent() {
      now = await fetchTask(seen); // the list's copy may be older
      if (!now) return undefined;
      if (!sent) return hasArrived(now) ? now : undefined;
      if (wasWritten(now, sent, method)) return sent;
      isRefused = status !== NO_ANSWER;
      return undefined;
    },
  }).catch((error: Error) => {
    // `write` throws this for all that `findSent` doesn't find. It would end a run over many tasks.
    throw isRefused && error instanceof UnknownOutcomeError ? new Error(error.message) : error;
  });
  void removeTaskDrafts(written);
  // `complete` closes the task even if the copy that was sent is still open.
  const isOutdated = method === 'complete' && isOpen(written);
  taskCenterLists().put(isOutdated ? { ...written, state: 'COMPLETED' } : written);
  return written;
}
