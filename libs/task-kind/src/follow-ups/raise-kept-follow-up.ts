import type { TaskId } from '../steps/read-task';
import { dropFollowUp } from './kept-follow-ups';
import { type NewTask, type Raised, raiseTask } from './raise-task';

/**
 * Raises a follow-up that has waited on the device until its cause, another task, was written. The device keeps the
 * follow-up only if another try may help.
 */
export async function raiseKeptFollowUp(cause: TaskId, task: NewTask) {
  const answer = await raiseTask(task);
  if (isSettled(answer.raised)) await dropFollowUp(cause, task);
  return answer;
}

const isSettled = (raised: Raised) => raised !== 'failed' && raised !== 'unknown';
