import type { ReadFrom } from '@mobile/feature-kit';
import { StoreClient } from '@mobile/ondra-br-common-components';

export interface StoreHours {
  id?: string;
  /** When it opens and closes today, "HH:mm". */
  hojeInicio?: string;
  hojeFim?: string;
}

/** Looks up a store's hours by its id, or takes them from its record. */
export const loadStoreData = async (
  readFrom: ReadFrom,
  storeID: string | StoreHours,
): Promise<StoreHours> =>
  typeof storeID === 'string' ? readFrom(StoreClient).getStoreByID(storeID) : storeID;
