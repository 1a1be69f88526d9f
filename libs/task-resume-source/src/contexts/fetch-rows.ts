import type { ReadFrom } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import type { Pipeline } from '../pipelines/pipelines';

/** `pipeline` names the `stores` already: without any, nothing is asked. Raises without an answer. */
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
