import { entryPerStore, type PersistedStore, storeDrafts, storeMember } from '@mobile/platform';

/** How unsent work lies on the device: one list a store, under this one name. */
export interface IPreCollections<Unsent> {
  PRECOLLECTIONS: { store: string; precollections: Unsent[] }[];
}

/**
 * The unsent work of one store, told apart by `id`. What `keep` refuses leaves the device; without `keep`, all work
 * stays.
 */
export const unsentByStore =
  <Unsent extends { id: number }>(
    held: PersistedStore<IPreCollections<Unsent>>,
    keep?: (unsent: Unsent) => boolean,
  ) =>
  (storeId: string) =>
    storeDrafts({
      kept: storeMember(held, 'PRECOLLECTIONS', []),
      form: entryPerStore<'precollections', Unsent>('precollections'),
      storeId,
      same: (a: Unsent, b: Unsent) => a.id === b.id,
      keep,
    });
