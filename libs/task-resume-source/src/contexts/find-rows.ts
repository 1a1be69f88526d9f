import type { From } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import type { Pipeline } from '../pipelines/pipelines';

/**
 * What the task service finds in these stores; where none is chosen, there is nothing to ask for. Raises when there is
 * no answer to be had.
 */
export async function findRows<Row>(
  from: From,
  stores: string[],
  pipeline: Pipeline,
): Promise<Row[]> {
  if (stores.length === 0) return [];
  const { status, message, data } = await from(TasksClient).findTasksByAggregation<Row>(pipeline);
  if (status < 400 && Array.isArray(data)) return data.filter(Boolean);
  throw new Error(message);
}
