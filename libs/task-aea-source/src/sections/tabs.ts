import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { isReturned } from '../workflow/is-returned';

export type Tab = 'pending' | 'returned';

/** Splits the tasks: those that were returned today for another count, and all others. */
export function byTab(tasks: IWholesaleAdjustment[]): Record<Tab, IWholesaleAdjustment[]> {
  const tabs: Record<Tab, IWholesaleAdjustment[]> = { pending: [], returned: [] };
  for (const task of tasks) tabs[isReturned(task) ? 'returned' : 'pending'].push(task);
  return tabs;
}
