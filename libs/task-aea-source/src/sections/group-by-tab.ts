import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { isReturned } from '../workflow/is-returned';

export type ReturnTab = 'pending' | 'returned';

/** Splits the tasks: those that were returned today for another count, and all others. */
export function groupByTab(
  tasks: IWholesaleAdjustment[],
): Record<ReturnTab, IWholesaleAdjustment[]> {
  const tabs: Record<ReturnTab, IWholesaleAdjustment[]> = { pending: [], returned: [] };
  for (const task of tasks) tabs[isReturned(task) ? 'returned' : 'pending'].push(task);
  return tabs;
}
