import { TasksClient } from '@mobile/ondra-br-common-components';
import type { IClearance } from './clearance';

export const asViewed = (task: IClearance): IClearance => ({ ...task, internal_status: 'VIEWED' });

/** Tells the others that somebody has looked at it, the first time. */
export function markViewed(task: IClearance) {
  const viewed = asViewed(task);
  const isNew = task.internal_status === 'NOT_VIEWED';
  return { task: viewed, told: isNew ? TasksClient.update(viewed) : undefined };
}
