import type { From } from '@mobile/feature-kit';
import { StoreClient } from '@mobile/ondra-br-common-components';

/** What the checklists read of a store. */
export interface StoreHours {
  id?: string;
  /** When it opens and closes today, "HH:mm". */
  hojeInicio?: string;
  hojeFim?: string;
}

/** An id is looked up; a store that is at hand already is given back. */
export const loadStoreData = async (
  from: From,
  storeID: string | StoreHours,
): Promise<StoreHours> =>
  typeof storeID === 'string' ? from(StoreClient).getStoreByID(storeID) : storeID;
