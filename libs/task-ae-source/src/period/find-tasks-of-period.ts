import { type LazyFetchContext, notify } from '@mobile/feature-kit';
import type { IStockAdjustment } from '../stock-adjustment';
import { queryAdjustments } from './query-adjustments';

/**
 * The store's adjustments from the first of these days to the last. Undefined if they could not be loaded, or if other
 * days were asked for meanwhile. The user hears of a failure, unless it was a refresh (`isBackground`).
 * @param days the first and the last, each as an ISO time on that day
 */
export async function findTasksOfPeriod(
  { readFrom, isLatest, isBackground }: LazyFetchContext,
  storeId: string,
  days: string[],
): Promise<IStockAdjustment[] | undefined> {
  const [initialDate, finalDate] = days.map((day) => new Date(day));
  const result = await queryAdjustments(readFrom, { storeId, initialDate, finalDate });
  if (!isLatest()) return undefined;
  if (result.status < 400) return result.data.result;
  if (!isBackground) {
    notify('error', 'Houve um erro ao localizar os alertas de ajuste de estoque. Tente novamente.');
  }
  return undefined;
}
