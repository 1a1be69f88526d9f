import {
  draftsOfStore,
  entryPerStore,
  type PersistedStore,
  persistedMember,
  type StoreDrafts,
} from '@mobile/platform';

/** How unsent work lies on the device: one list a store, under this one name. */
export interface IPreCollections<Unsent> {
  PRECOLLECTIONS: { store: string; precollections: Unsent[] }[];
}

/** One store's unsent work, told apart by `id`. When its list is opened, what `isKept` refuses leaves the device. */
export const unsentByStore =
  <Unsent extends { id: number }>(
    stored: PersistedStore<IPreCollections<Unsent>>,
    isKept?: (unsent: Unsent) => boolean,
  ) =>
  (storeId: string): StoreDrafts<Unsent> =>
    draftsOfStore({
      stored: persistedMember(stored, 'PRECOLLECTIONS', []),
      layout: entryPerStore<'precollections', Unsent>('precollections'),
      storeId,
      isSameDraft: (a: Unsent, b: Unsent) => a.id === b.id,
      isKept,
    });
