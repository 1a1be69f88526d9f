import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import { newestFirst } from '@mobile/task-kind';

/** How much of a product somebody found. */
export interface Count {
  hall: number;
  deposit: number;
}

const getCount = (entry?: ITaskHistory): Count | undefined =>
  entry && { hall: entry.count_sales_hall ?? 0, deposit: entry.count_deposit ?? 0 };

/** A reviewer who counts nothing leaves the counts out. `null` is a count of 0. */
const isRecount = (entry: ITaskHistory) =>
  entry.type_user_action === 'PREVENTION' &&
  entry.count_sales_hall !== undefined &&
  entry.count_deposit !== undefined;

/**
 * What the checker and loss prevention last counted. A reviewer may send a task on without counting: then an older
 * recount still counts.
 */
export function lastCounts(task: Pick<ITask, 'history'>): { checker?: Count; prevention?: Count } {
  const entries = newestFirst(task);
  return {
    checker: getCount(entries.find(({ type_user_action }) => type_user_action === 'CHECKER')),
    prevention: getCount(entries.find(isRecount)),
  };
}
