import type { ITask } from '@mobile/ondra-br-common-components';
import { isSameValue } from '@mobile/platform';

/** Differ at each try, even for the same answer. */
const TIMES: string[] = ['updated_at', 'date_closed'] satisfies (keyof ITask)[];

/** Whether a closed task has the answer that was given now. The service may have added to it. */
export const isSameAnswer = (closed: ITask, answered: Partial<ITask>): boolean =>
  Object.entries(answered).every(
    ([name, value]) => TIMES.includes(name) || isSameValue(value, closed[name as keyof ITask]),
  );
