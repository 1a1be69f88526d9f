import { type FoundRequests, type LazyFetchContext, parseRequests } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock, DAY_MS } from '@mobile/platform';
import type { IMinimumStockRequest } from '../minimum-stock-request';

const daysAgo = (days: number) => new Date(clock.now().getTime() - days * DAY_MS).toISOString();

/** Finds the store's open requests of the last 30 days, and the closed ones of the last 7. */
export async function findRequests(
  context: LazyFetchContext,
  store: string,
): Promise<FoundRequests<IMinimumStockRequest>> {
  const answer = await context.readFrom(TasksClient).findTasksByQuery<IMinimumStockRequest>({
    $or: [
      { state: 'PENDING', type: 'aem', store, created_at: { $gte: daysAgo(30) } },
      { state: 'COMPLETED', type: 'aem', store, created_at: { $gte: daysAgo(7) } },
    ],
  });
  return parseRequests(context, answer, 'Erro ao buscar solicitações, tente novamente.');
}
