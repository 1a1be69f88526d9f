import type { ReadFrom } from '@mobile/feature-kit';
import type { Profile } from '@mobile/my-profile-source';
import { SecurityClient } from '@mobile/ondra-br-common-components';
import { isSameCode } from '@mobile/platform';
import DailyClient from '../../clients/daily-client';
import type { StoreStatistics } from '../../contexts/create-checklists';
import { getDailyState } from '../../hours/get-daily-state';

export type Reviewer = Profile['userPerm']['userDefinition'] & { isGeneral: boolean };

interface RegionalDay {
  /** Ids of all stores that the user looks after. */
  domainStores: string[];
  statistics: StoreStatistics[];
  /** The stores or their checklists could not be loaded. */
  hasFailed: boolean;
}

/**
 * How one day's checklists stand in all stores that the user looks after.
 * @param date in ISO format; only the date counts
 */
export async function loadChecklists(
  readFrom: ReadFrom,
  { isGeneral, managerRegions = [], managerStores = [] }: Reviewer,
  date: string,
): Promise<RegionalDay> {
  const all = await readFrom(SecurityClient).findAllStores();
  const stores = all.filter(
    ({ id, region_id }) =>
      isGeneral ||
      managerRegions.some((region) => isSameCode(region.id, region_id)) ||
      managerStores.includes(id),
  );
  const domainStores = stores.map(({ id }) => id);
  // The group always has stores: an empty list of all stores could not be loaded.
  if (stores.length === 0) return { domainStores, statistics: [], hasFailed: all.length === 0 };
  const answer = await readFrom(DailyClient).getDailyStatisticsByStores({
    filters: { stores: domainStores, date },
  });
  if (!Array.isArray(answer)) return { domainStores, statistics: [], hasFailed: true };
  const byId = new Map(stores.map((store) => [store.id, store]));
  // The state depends on the store's hours. Without the store's record they would be read for each store again.
  const statistics = await Promise.all(
    answer
      .filter((entry) => entry?.store)
      .map((entry) => getDailyState(readFrom, entry, byId.get(entry.store))),
  );
  return { domainStores, statistics, hasFailed: false };
}
