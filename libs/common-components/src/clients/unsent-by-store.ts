import { entryPerStore, type PersistedStore, storeDrafts, storeMember } from '@mobile/platform';

/** How unsent work lies on the device: one list a store, under this one name. */
export interface IPreCollections<Unsent> {
  PRECOLLECTIONS: { store: string; precollections: Unsent[] }[];
}

/**
 * The unsent work of one store, told apart by `id`. What `isKept` refuses leaves the device; without `isKept`, all work
 * stays.
 */
export const unsentByStore =
  <Unsent extends { id: number }>(
    stored: PersistedStore<IPreCollections<Unsent>>,
    isKept?: (unsent: Unsent) => boolean,
  ) =>
  (storeId: string) =>
    storeDrafts({
      stored: storeMember(stored, 'PRECOLLECTIONS', []),
      layout: entryPerStore<'precollections', Unsent>('precollections'),
      storeId,
      isSameDraft: (a: Unsent, b: Unsent) => a.id === b.id,
      isKept,
    });
