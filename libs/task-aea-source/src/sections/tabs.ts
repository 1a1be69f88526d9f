import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { isReturned } from '../workflow/is-returned';

export type Tab = 'pending' | 'returned';

/** What was sent back today is kept apart from all that is to be done. */
export function byTab(tasks: IWholesaleAdjustment[]): Record<Tab, IWholesaleAdjustment[]> {
  const tabs: Record<Tab, IWholesaleAdjustment[]> = { pending: [], returned: [] };
  for (const task of tasks) tabs[isReturned(task) ? 'returned' : 'pending'].push(task);
  return tabs;
}
