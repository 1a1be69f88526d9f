import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import { newestFirst } from '@mobile/task-kind';

/** How much of a product somebody found. */
export interface Count {
  hall: number;
  deposit: number;
}

const countOf = (entry?: ITaskHistory): Count | undefined =>
  entry && { hall: entry.count_sales_hall ?? 0, deposit: entry.count_deposit ?? 0 };

/** Absent is not the same as null, which stands for 0. */
const isRecount = (entry: ITaskHistory) =>
  entry.type_user_action === 'PREVENTION' &&
  entry.count_sales_hall !== undefined &&
  entry.count_deposit !== undefined;

/**
 * What the checker and loss prevention last counted. A reviewer who sends a task on without counting has not counted,
 * so an older recount stands.
 */
export function lastCounts(task: Pick<ITask, 'history'>): { checker?: Count; prevention?: Count } {
  const entries = newestFirst(task);
  return {
    checker: countOf(entries.find(({ type_user_action }) => type_user_action === 'CHECKER')),
    prevention: countOf(entries.find(isRecount)),
  };
}
