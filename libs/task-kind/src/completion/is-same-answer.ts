import type { ITask } from '@mobile/ondra-br-common-components';

/** Other at each try, whatever the answer. */
const TIMES: string[] = ['updated_at', 'date_closed'] satisfies (keyof ITask)[];

/** What is missing may come back as null. */
const textOf = (value: unknown) => JSON.stringify(value ?? null);

/** Whether a closed task has the answer that was given now. The service may have added to it. */
export const isSameAnswer = (closed: ITask, answered: Partial<ITask>): boolean =>
  Object.entries(answered).every(
    ([name, value]) =>
      TIMES.includes(name) || textOf(closed[name as keyof ITask]) === textOf(value),
  );
