import { type FoundRequests, type LazyFetchContext, parseRequests } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import type { ICompetitorPrice } from '../competitor-price';

/** What the user has reported in the store in the last 10 days, newest first. */
export async function findUserRequests(
  context: LazyFetchContext,
  store: string,
  login: string,
): Promise<FoundRequests<ICompetitorPrice>> {
  const today = dayjs(clock.now());
  return parseRequests(
    context,
    await context.readFrom(TasksClient).findTasksByQuery<ICompetitorPrice>({
      store,
      // Whole days by this phone's calendar. The service has the store's time as if it were UTC.
      created_at: {
        $gte: today.subtract(10, 'day').format('YYYY-MM-DD[T00:00:00.000Z]'),
        $lte: today.format('YYYY-MM-DD[T23:59:59.000Z]'),
      },
      state: { $in: ['PENDING', 'COMPLETED', 'CANCELED'] },
      user: login,
      type: 'apc',
    }),
    'Houve um erro ao localizar os alertas de preço da concorrência. Tente novamente.',
  );
}
