import type { TaskId } from '../steps/read-task';
import { removeFollowUp } from './kept-follow-ups';
import { type NewTask, type RaiseOutcome, raiseTask } from './raise-task';

/**
 * Raises a follow-up once the task that caused it has been written. The device keeps it only if another try may help.
 */
export async function raiseKeptFollowUp(cause: TaskId, task: NewTask) {
  const answer = await raiseTask(task);
  if (isSettled(answer.raised)) await removeFollowUp(cause, task);
  return answer;
}

const isSettled = (raised: RaiseOutcome) => raised !== 'failed' && raised !== 'unknown';
