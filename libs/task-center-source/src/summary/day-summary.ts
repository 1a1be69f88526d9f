import type { ITask } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';

/** How many of the day's tasks and audits are done, and both together (`finished`). */
export interface ITasksSummary {
  finished: number;
  task_finished: number;
  audit_finished: number;
  /** The store's id. */
  store: string;
}

/** The day's tasks or audits of the store, by their state. */
export interface IDayCount {
  /** The store's id, and "task" or "audit". */
  store: { store: string; category: string };
  metrics: Partial<Record<string, number>>;
}

/** Before anything is known. */
export const TASK_SUMMARY: ITasksSummary = {
  finished: 0,
  task_finished: 0,
  audit_finished: 0,
  store: '',
};

/** Labels on their way to the printer (`PROCESSING`) are done, as far as the store is concerned. */
function finishedOf(counts: IDayCount[], category: string): number {
  const metrics = counts.find((count) => count?.store?.category === category)?.metrics;
  return (parseNumber(metrics?.COMPLETED) ?? 0) + (parseNumber(metrics?.PROCESSING) ?? 0);
}

export function sumDayCounts(store: string, counts: IDayCount[]): ITasksSummary {
  const audit_finished = finishedOf(counts, 'audit');
  const task_finished = finishedOf(counts, 'task');
  return { finished: audit_finished + task_finished, task_finished, audit_finished, store };
}

/** Entries of a tool's list are no part of the day's work. */
export function countFinished(summary: ITasksSummary, { category }: ITask): ITasksSummary {
  const audit_finished = summary.audit_finished + (category === 'audit' ? 1 : 0);
  const task_finished = summary.task_finished + (category === 'task' ? 1 : 0);
  return { ...summary, audit_finished, task_finished, finished: audit_finished + task_finished };
}
