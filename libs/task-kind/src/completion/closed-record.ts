import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';

/** A copy of the task as somebody closes it now, by this phone's clock and zone. */
export function closedRecord<Task extends ITask>(task: Task, userName: string): Task {
  const now = dayjs(clock.now()).format();
  return { ...task, state: 'COMPLETED', user_closed: userName, updated_at: now, date_closed: now };
}
