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

const NO_ITEMS: never[] = [];
const NOT_STORED =
  'Não foi possível guardar o item neste aparelho. Libere espaço e tente novamente.';

/** The store's unsent items. A change is written to the device first, then shown. */
export function useUnsentItems(storeId?: string, competitor?: ICompetitor) {
  const [stored, setStored] = useState<IStoreCollections[]>(NO_ITEMS);
  const load = useCallback(async () => setStored(await loadCollections()), []);
  useEffect(() => void load(), [load]);

  const collections = collectionsOf(stored, storeId);
  const collection = useMemo(
    () => (storeId && competitor ? collectionAt(storeId, competitor) : undefined),
    [storeId, competitor],
  );
  /** That of the item's own store, even if another one is chosen by now. Some products name no store. */
  const collectionForItem = (item: IPreCollectionItem, notedAt: ICompetitor) =>
    collectionAt(item.storeCode || (storeId ?? ''), notedAt);
  /**
   * Gives whether the change was written, and tells the user if not.
   * @param change absent while no competitor is chosen
   */
  async function waitForWrite(change?: Promise<unknown>): Promise<boolean> {
    try {
      await change;
      return change !== undefined;
    } catch {
      notify('error', NOT_STORED);
      return false;
    } finally {
      await load();
    }
  }
  return {
    /** The unsent items of the chosen competitor. */
    itensToCreation: competitor ? itemsAt(collections, competitor) : NO_ITEMS,
    /** The competitors with unsent items, the chosen one among them. */
    unsentCollections: collections.filter(({ itens }) => itens.length > 0),
    /**
     * Puts an item into its collection. An item that was there keeps its price at our tills: they may have answered
     * while the user was changing it. Its photo is the form's, even if an earlier one is still being uploaded.
     */
    saveItem: (item: IPreCollectionItem) =>
      waitForWrite(
        competitor &&
          collectionForItem(item, competitor).change((itens) => {
            const before = itens.find((other) => keyOf(other) === keyOf(item));
            if (!before) return [...itens, item];
            const { pricePDV } = before;
            return itens.map((other) => (other === before ? { ...item, pricePDV } : other));
          }),
      ),
    /** Adds what came late, a photo or our own price: the user may be at another competitor by then. */
    updateItem: (
      item: IPreCollectionItem,
      notedAt: ICompetitor,
      changes: Partial<IPreCollectionItem>,
    ) =>
      waitForWrite(
        collectionForItem(item, notedAt).change((itens) =>
          itens.map((other) => (keyOf(other) === keyOf(item) ? { ...other, ...changes } : other)),
        ),
      ),
    /** Changes the items of the chosen competitor. Gives whether that worked. */
    syncLocalStorage: (edit: (itens: IPreCollectionItem[]) => IPreCollectionItem[]) =>
      waitForWrite(collection?.change(edit)),
  };
}
