import { get, promisifyRequest, set, type UseStore } from 'idb-keyval';
import { deviceDatabases } from './device-databases';
import { preferences } from './preferences';

/** Where texts outlive the app. */
export type TextPlace = Pick<typeof preferences, 'get' | 'set' | 'onChangeElsewhere'>;

function open(): Promise<IDBDatabase> {
  const opening = deviceDatabases.open('large-texts');
  opening.onupgradeneeded = () => opening.result.createObjectStore('texts');
  return promisifyRequest(opening);
}

let opened: Promise<IDBDatabase> | undefined;

/** Raises when the database has closed or can't be opened: whoever begins again opens it anew. */
async function begin(mode: IDBTransactionMode): Promise<IDBTransaction> {
  opened ??= open();
  const connection = opened;
  try {
    return (await connection).transaction('texts', mode);
  } catch (error) {
    if (opened === connection) opened = undefined;
    throw error;
  }
}

const database: UseStore = async (mode, use) => {
  const again = () => begin(mode);
  // The first may find the connection closed, the second that all databases were lost.
  const transaction = await begin(mode).catch(again).catch(again);
  return use(transaction.objectStore('texts'));
};

/** Those of earlier versions for which there was no room here. */
const notTaken = new Set<string>();

/** Takes over what earlier versions kept among the preferences. */
async function take(key: string, earlier: string): Promise<void> {
  notTaken.add(key);
  await set(key, earlier, database);
  await preferences.remove(key);
  notTaken.delete(key);
}

/**
 * For texts that are long, or hold photos: Android writes all its preferences anew with every one that changes.
 */
export const largeTexts: TextPlace = {
  async get(key) {
    const earlier = await preferences.get(key);
    if (earlier === null) return (await get<string>(key, database)) ?? null;
    await take(key, earlier).catch(console.error);
    return earlier;
  },
  async set(key, value) {
    if (notTaken.has(key)) await take(key, value);
    else await set(key, value, database);
  },
  // Another window finds the change when it writes itself.
  onChangeElsewhere() {},
};
