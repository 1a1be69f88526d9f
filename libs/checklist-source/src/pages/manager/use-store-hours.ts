import { useEffect, useState } from 'react';
import { loadStoreData, type StoreHours } from '../../utils/get-store-hours';

/** The store with its hours of today; empty until it is known. */
export function useStoreHours(id: string): StoreHours {
  const [store, setStore] = useState<StoreHours>({});
  useEffect(() => {
    let isShown = true;
    loadStoreData(id).then((found) => isShown && setStore(found));
    return () => {
      isShown = false;
    };
  }, [id]);
  return store;
}
