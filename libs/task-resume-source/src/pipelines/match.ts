import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import { clock, DAY_MS } from '@mobile/platform';
import type { Conditions } from '@mobile/task-kind';
import { conditionsOf } from '../kinds/summary-filters';

/** How far the user has gone down from all tasks to one. */
export interface IDrillDown {
  /** The code of the chosen kind; "" for none. */
  activeType: string;
  /** The code of the origin, for tasks of online sales. */
  activeEcommerce?: string;
  activeSection?: string;
}

/** The condition for all that waits in these stores and isn't older than 30 days. */
export const pendingMatch = (stores: string[]): Conditions => ({
  created_at: { $gte: new Date(clock.now().getTime() - 30 * DAY_MS).toISOString() },
  store: { $in: stores },
  state: 'PENDING',
  category: { $in: ['task', 'audit'] },
});

/** The condition for the tasks of one list of the summary. Origins in the filter take the place of `activeEcommerce`. */
export const mountFilter = (
  stores: string[],
  { activeType, activeEcommerce, activeSection }: IDrillDown,
  filter?: ITaskFilter,
): Conditions => ({
  type: { $in: [activeType] },
  ...pendingMatch(stores),
  ...(activeEcommerce && { origin: activeEcommerce }),
  ...(activeSection && { section: activeSection }),
  ...(filter && conditionsOf(activeType, filter)),
});
