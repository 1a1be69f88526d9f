import { answerOf, Unanswered, write } from '@mobile/feature-kit';
import { type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { NO_ANSWER } from '@mobile/platform';
import { dropTaskDrafts } from '../drafts/task-drafts';
import { liveLists } from './live-lists';
import { fetchTask, isOpen, readTask } from './read-task';
import { type WriteCall, wasWritten } from './was-written';

export interface TaskWrite<Task extends ITask> {
  /** The copy that the user has decided on. */
  seen: Task;
  call?: WriteCall;
  /** Gives the task as it is now, for whoever has just read it together with others. */
  read?(): Promise<Task | undefined>;
  /** Whether it is still where the user saw it. */
  isFree(now: Task): boolean;
  /** An earlier try has arrived after all, though its answer was lost. */
  hasArrived?(now: Task): boolean;
  /** What is sent, on top of what others have changed. Nothing is, if it raises. */
  prepare(now: Task): Task | Promise<Task>;
}

/**
 * Writes a task whole, unless somebody else has taken it on since the user saw it. The service may have got it though
 * no answer came: then it is asked, so that nobody repeats what is done. Gives the task as the service has it, which is
 * that of an earlier try if that has arrived.
 */
export async function writeTask<Task extends ITask>(what: TaskWrite<Task>): Promise<Task> {
  const { seen, call = 'update', read = () => readTask(seen), isFree, prepare } = what;
  const { hasArrived = () => false } = what;
  let now: Task | undefined;
  let sent: Task | undefined;
  let status = NO_ANSWER;
  /** The service has failed, and says that it doesn't have it. */
  let isRefused = false;

  const written = await write<Task>({
    key: `${call} ${seen.store} ${seen.hash}`,
    async isOvertaken() {
      now ??= await read();
      return !now || !(hasArrived(now) || isFree(now));
    },
    async send(to) {
      if (now && hasArrived(now)) return now;
      sent = await prepare(now ?? seen);
      const answer = await to(TasksClient)[call](sent);
      status = answer.status;
      answerOf(answer);
      return sent;
    },
    async find() {
      now = await fetchTask(seen);
      if (!now) return undefined;
      if (!sent) return hasArrived(now) ? now : undefined;
      if (wasWritten(now, sent, call)) return sent;
      isRefused = status !== NO_ANSWER;
      return undefined;
    },
  }).catch((error: Error) => {
    // Others of the same run may fare better: this was no silence.
    throw isRefused && error instanceof Unanswered ? new Error(error.message) : error;
  });
  void dropTaskDrafts(written);
  const isClosed = call === 'complete' && isOpen(written);
  liveLists().put(isClosed ? { ...written, state: 'COMPLETED' } : written);
  return written;
}
