import { type FoundRequests, foundRequests, type LookingUp } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock, DAY } from '@mobile/platform';
import type { IMinimumStockRequest } from '../minimum-stock-request';

const since = (days: number) => new Date(clock.now().getTime() - days * DAY).toISOString();

/** What the store has asked for of late: for longer while it is open. The newest first. */
export async function findRequests(
  look: LookingUp,
  store: string,
): Promise<FoundRequests<IMinimumStockRequest>> {
  const answer = await look.from(TasksClient).findTasksByQuery<IMinimumStockRequest>({
    $or: [
      { state: 'PENDING', type: 'aem', store, created_at: { $gte: since(30) } },
      { state: 'COMPLETED', type: 'aem', store, created_at: { $gte: since(7) } },
      // An answer is news, however long the store has waited for it.
      { state: 'COMPLETED', type: 'aem', store, date_closed: { $gte: since(7) } },
    ],
  });
  return foundRequests(look, answer, 'Erro ao buscar solicitações, tente novamente.');
}
