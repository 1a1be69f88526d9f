import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { type DraftLayout, draftsOfStore, persistedMember, persistedStore } from '@mobile/platform';
import { isSameCompetitor } from '../competitors/competitor';
import { type IPreCollectionItem, keyOf } from './pre-collection-item';

/** The items noted at one competitor. Lies on the device, within `IStoreCollections`. */
export interface ICollection extends ICompetitor {
  itens: IPreCollectionItem[];
}

/** All collections of one store. Lies on the device. */
export interface IStoreCollections {
  store: string;
  competitors: ICollection[];
}

/** The record on the device. Like `SettingsClient`, it is called a client and asks no service. */
const TaskAPCClient = persistedStore<{ PRECOLLECTIONS: IStoreCollections[] }>('@apc', {
  owner: 'store',
});
const stored = persistedMember<'PRECOLLECTIONS', IStoreCollections[]>(
  TaskAPCClient,
  'PRECOLLECTIONS',
  [],
);

/** The collections of all stores. */
export const loadCollections = stored.read;

export const collectionsOf = (stored: IStoreCollections[], storeId?: string): ICollection[] =>
  stored.find(({ store }) => store === storeId)?.competitors ?? [];

export const itemsAt = (collections: ICollection[], competitor: ICompetitor) =>
  collections.find((collection) => isSameCompetitor(collection, competitor))?.itens ?? [];

/** Replaces the wanted entry in its place, or adds one at the end. `createEntry` gets the old one, if any. */
function upsertEntry<Entry>(
  entries: Entry[],
  isWanted: (entry: Entry) => boolean,
  createEntry: (before?: Entry) => Entry,
): Entry[] {
  const index = entries.findIndex(isWanted);
  return index < 0
    ? [...entries, createEntry()]
    : entries.map((entry, i) => (i === index ? createEntry(entry) : entry));
}

/** How the items of one competitor, its "drafts", are read from the stored lists and written back. */
const draftLayoutAt = (
  competitor: ICompetitor,
): DraftLayout<IStoreCollections[], IPreCollectionItem> => ({
  draftsOf: (stored, storeId) => itemsAt(collectionsOf(stored, storeId), competitor),
  withDrafts: (stored, storeId, itens) =>
    upsertEntry(
      stored,
      ({ store }) => store === storeId,
      (entry = { store: storeId, competitors: [] }) => ({
        ...entry,
        competitors: upsertEntry(
          entry.competitors,
          (collection) => isSameCompetitor(collection, competitor),
          (collection) => ({ ...(collection ?? competitor), itens }),
        ),
      }),
    ),
});

/** A store's items at one competitor, to be read and changed. */
export const collectionAt = (storeId: string, competitor: ICompetitor) =>
  draftsOfStore({
    stored,
    layout: draftLayoutAt(competitor),
    storeId,
    isSameDraft: (a, b) => keyOf(a) === keyOf(b),
  });
