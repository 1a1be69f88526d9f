import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import { isRecord } from '@mobile/platform';

const isEntry = (entry: unknown): entry is ITaskHistory => isRecord(entry);

/** A row is a task if it has a hash, by which lists know it. Gaps in its history are left out. */
function readableTask<Task extends ITask>(row: unknown): Task[] {
  if (!isRecord(row) || typeof row.hash !== 'string') return [];
  const { history } = row;
  const isWhole = history === undefined || (Array.isArray(history) && history.every(isEntry));
  const entries = Array.isArray(history) ? history.filter(isEntry) : [];
  return [(isWhole ? row : { ...row, history: entries }) as unknown as Task];
}

/** The tasks among the rows of an answer. Undefined if the answer has no rows at all. */
export const readableTasks = <Task extends ITask>(rows: unknown): Task[] | undefined =>
  Array.isArray(rows) ? rows.flatMap(readableTask<Task>) : undefined;
