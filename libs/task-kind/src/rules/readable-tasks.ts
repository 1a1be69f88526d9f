import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import { isRecord } from '@mobile/platform';

const isEntry = (entry: unknown): entry is ITaskHistory => isRecord(entry);

/** Lists know a task by its hash. A history that isn't a whole list reads as what is there of it. */
function readableTask<Task extends ITask>(row: unknown): Task[] {
  if (!isRecord(row) || typeof row.hash !== 'string') return [];
  const { history } = row;
  const isWhole = history === undefined || (Array.isArray(history) && history.every(isEntry));
  const entries = Array.isArray(history) ? history.filter(isEntry) : [];
  return [(isWhole ? row : { ...row, history: entries }) as unknown as Task];
}

/** The tasks among the rows of an answer, whatever else is there; nothing when it has no rows at all. */
export const readableTasks = <Task extends ITask>(rows: unknown): Task[] | undefined =>
  Array.isArray(rows) ? rows.flatMap(readableTask<Task>) : undefined;
