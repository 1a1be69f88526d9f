import { notify } from '@mobile/feature-kit';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { useCallback, useEffect, useMemo, useState } from 'react';
import {
  collectionAt,
  collectionsOf,
  type IStoreCollections,
  itemsAt,
  loadCollections,
} from '../collection/collections';
import { type IPreCollectionItem, keyOf } from '../collection/pre-collection-item';

const NONE: never[] = [];
const NO_ROOM = 'Não foi possível guardar o item neste aparelho. Libere espaço e tente novamente.';

/** What the store has collected and not sent, as it lies on the device. Every change is there before it is on screen. */
export function useCollections(storeId?: string, competitor?: ICompetitor) {
  const [stored, setStored] = useState<IStoreCollections[]>(NONE);
  const load = useCallback(async () => setStored(await loadCollections()), []);
  useEffect(() => void load(), [load]);

  const collections = collectionsOf(stored, storeId);
  const collection = useMemo(
    () => (storeId && competitor ? collectionAt(storeId, competitor) : undefined),
    [storeId, competitor],
  );
  /** Gives whether the device has it; if not, the user knows. */
  async function write(change?: Promise<unknown>): Promise<boolean> {
    try {
      await change;
      return change !== undefined;
    } catch {
      notify('error', NO_ROOM);
      return false;
    } finally {
      await load();
    }
  }
  return {
    itensToCreation: competitor ? itemsAt(collections, competitor) : NONE,
    pending: collections.filter(({ itens }) => itens.length > 0),
    /** In the collection of the store in which it was looked up, whichever is chosen by now. */
    keepItem: (item: IPreCollectionItem) =>
      write(competitor && collectionAt(item.storeCode || (storeId ?? ''), competitor).put(item)),
    /** Once the photo of an item is stored, which was noted without it. */
    attachPhoto: (item: IPreCollectionItem, at: ICompetitor, picture: string) =>
      write(
        collectionAt(item.storeCode || (storeId ?? ''), at).change((itens) =>
          itens.map((other) => (keyOf(other) === keyOf(item) ? { ...other, picture } : other)),
        ),
      ),
    /** Raises where the device has no room: nobody has asked for the change. */
    changeSilently: (edit: (itens: IPreCollectionItem[]) => IPreCollectionItem[]) =>
      collection?.change(edit).then(load),
    syncLocalStorage: (edit: (itens: IPreCollectionItem[]) => IPreCollectionItem[]) =>
      write(collection?.change(edit)),
  };
}
