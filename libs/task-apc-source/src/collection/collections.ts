import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { type DraftForm, persistedStore, storeDrafts, storeMember } from '@mobile/platform';
import { isSameCompetitor } from '../competitors/competitor';
import { type IPreCollectionItem, keyOf } from './pre-collection-item';

/** What was seen at one competitor. Lies on the device, as does the list of them. */
export interface ICollection extends ICompetitor {
  itens: IPreCollectionItem[];
}

export interface IStoreCollections {
  store: string;
  competitors: ICollection[];
}

const TaskAPCClient = persistedStore<{ PRECOLLECTIONS: IStoreCollections[] }>('@apc', {
  of: 'store',
});
const kept = storeMember<'PRECOLLECTIONS', IStoreCollections[]>(
  TaskAPCClient,
  'PRECOLLECTIONS',
  [],
);

/** Of all stores and competitors. */
export const loadCollections = kept.read;

export const collectionsOf = (stored: IStoreCollections[], storeId?: string): ICollection[] =>
  stored.find(({ store }) => store === storeId)?.competitors ?? [];

export const itemsAt = (collections: ICollection[], competitor: ICompetitor) =>
  collections.find((collection) => isSameCompetitor(collection, competitor))?.itens ?? [];

/** What was there keeps its place; what wasn't comes last. */
function withEntry<Entry>(
  entries: Entry[],
  isWanted: (entry: Entry) => boolean,
  make: (before?: Entry) => Entry,
): Entry[] {
  const at = entries.findIndex(isWanted);
  return at < 0
    ? [...entries, make()]
    : entries.map((entry, i) => (i === at ? make(entry) : entry));
}

/** An entry for each store, and in it one for each competitor, which keeps the name it was first written with. */
const formAt = (competitor: ICompetitor): DraftForm<IStoreCollections[], IPreCollectionItem> => ({
  of: (stored, storeId) => itemsAt(collectionsOf(stored, storeId), competitor),
  with: (stored, storeId, itens) =>
    withEntry(
      stored,
      ({ store }) => store === storeId,
      (entry = { store: storeId, competitors: [] }) => ({
        ...entry,
        competitors: withEntry(
          entry.competitors,
          (collection) => isSameCompetitor(collection, competitor),
          (collection) => ({ ...(collection ?? competitor), itens }),
        ),
      }),
    ),
});

/** What one store has seen at one competitor and not sent yet. */
export const collectionAt = (storeId: string, competitor: ICompetitor) =>
  storeDrafts({
    kept,
    form: formAt(competitor),
    storeId,
    same: (a, b) => keyOf(a) === keyOf(b),
  });
