import type { ReadFrom } from '@mobile/feature-kit';
import { StoreClient } from '@mobile/ondra-br-common-components';

/** What the checklists read of a store. */
export interface StoreHours {
  id?: string;
  /** When it opens and closes today, "HH:mm". */
  hojeInicio?: string;
  hojeFim?: string;
}

/** Looks up the hours of a store by its id. Who has the store's record already gets it back, without a call. */
export const loadStoreData = async (
  readFrom: ReadFrom,
  storeID: string | StoreHours,
): Promise<StoreHours> =>
  typeof storeID === 'string' ? readFrom(StoreClient).getStoreByID(storeID) : storeID;
