import type { ReadFrom } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import type { Pipeline } from '../pipelines/pipelines';

/** Without stores there is nothing to ask for. Raises if there is no answer. */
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
