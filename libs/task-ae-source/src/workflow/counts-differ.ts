import type { ITask, TaskStep } from '@mobile/ondra-br-common-components';
import { totalOf } from '@mobile/task-kind';
import { lastCounts } from './last-counts';

const COUNTING_STEPS: (TaskStep | undefined)[] = ['TO_CHECKER', 'TO_PREVENTION'];

/**
 * Whether loss prevention found another amount than the checker. While a count is under way, there is nothing to
 * compare.
 */
export function countsDiffer(task: Pick<ITask, 'internal_status' | 'history'>): boolean {
  const { checker, prevention } = lastCounts(task);
  return (
    !COUNTING_STEPS.includes(task.internal_status) &&
    checker !== undefined &&
    prevention !== undefined &&
    totalOf(checker.hall, checker.deposit) !== totalOf(prevention.hall, prevention.deposit)
  );
}
