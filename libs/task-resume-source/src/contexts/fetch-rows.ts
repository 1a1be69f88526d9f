import type { ReadFrom } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import type { Pipeline } from '../pipelines/pipelines';

/**
 * The rows that the task service finds in these stores. Without stores there is nothing to ask for. Raises an error if
 * there is no answer.
 */
export async function fetchRows<Row>(
  readFrom: ReadFrom,
  stores: string[],
  pipeline: Pipeline,
): Promise<Row[]> {
  if (stores.length === 0) return [];
  const { status, message, data } =
    await readFrom(TasksClient).findTasksByAggregation<Row>(pipeline);
  if (status < 400) return data;
  throw new Error(message);
}
