import { type LookingUp, notify } from '@mobile/feature-kit';
import { readableTasks } from '@mobile/task-kind';
import type { IStockAdjustment } from '../stock-adjustment';
import { findManagement } from './find-management';

/**
 * The store's adjustments of those days, from the first to the last. Nothing when they can't be had, which the user is
 * told if they have asked, and nothing when others were asked for meanwhile.
 */
export async function findPeriod(
  { from, isNewest, isRenewal }: LookingUp,
  storeId: string,
  days: string[],
): Promise<IStockAdjustment[] | undefined> {
  const [initialDate, finalDate] = days.map((day) => new Date(day));
  const result = await findManagement(from, { storeId, initialDate, finalDate });
  if (!isNewest()) return undefined;
  if (result.status < 400) return readableTasks(result.data?.result) ?? [];
  if (!isRenewal) {
    notify('error', 'Houve um erro ao localizar os alertas de ajuste de estoque. Tente novamente.');
  }
  return undefined;
}
