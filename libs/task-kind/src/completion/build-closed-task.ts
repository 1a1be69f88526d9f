import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import type { Completion } from './completion';

/** A copy of the task, closed by this user now. Times are in the phone's zone, unless `closingFields` writes others. */
export function buildClosedTask<Task extends ITask>(
  task: Task,
  userName: string,
  closingFields?: Completion<Task>['closingFields'],
): Task {
  const date = clock.now();
  const now = dayjs(date).format();
  return {
    ...task,
    state: 'COMPLETED',
    user_closed: userName,
    updated_at: now,
    date_closed: now,
    ...closingFields?.(date),
  };
}
