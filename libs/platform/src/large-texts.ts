import { get, keys, promisifyRequest, set, type UseStore } from 'idb-keyval';
import { platformName } from './device';
import { afterDeletion, deviceDatabases } from './device-databases';
import { preferences } from './preferences';

/** Where texts outlive the app. */
export type TextPlace = Pick<typeof preferences, 'get' | 'set' | 'onChangeElsewhere'>;

/** What the database should have, where it may be deleted. */
const known = new Map<string, string>();

function know(key: string, text: string): void {
  if (platformName() === 'android') known.set(key, text);
}

async function open(): Promise<IDBDatabase> {
  const opening = deviceDatabases.open('large-texts');
  let isNew = false;
  opening.onupgradeneeded = () => {
    opening.result.createObjectStore('texts');
    isNew = true;
  };
  const connection = await promisifyRequest(opening);
  // Each by itself: one that no longer fits costs no other.
  if (isNew) for (const [key, text] of known) set(key, text, database).catch(console.error);
  afterDeletion(connection, () => database('readonly', async () => {}));
  return connection;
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

function write(key: string, text: string): Promise<void> {
  // At once: the deletion may cut off the write.
  know(key, text);
  return set(key, text, database);
}

/** Takes over what earlier versions kept among the preferences. */
async function take(key: string, earlier: string): Promise<void> {
  notTaken.add(key);
  await write(key, earlier);
  await preferences.remove(key);
  notTaken.delete(key);
}

/**
 * For texts that are long, or hold photos: Android writes all its preferences anew with every one that changes.
 */
export const largeTexts: TextPlace = {
  async get(key) {
    const earlier = await preferences.get(key);
    if (earlier === null) {
      const text = (await get<string>(key, database)) ?? null;
      if (text !== null && !known.has(key)) know(key, text);
      return text;
    }
    await take(key, earlier).catch(console.error);
    return earlier;
  },
  async set(key, value) {
    if (notTaken.has(key)) await take(key, value);
    else await write(key, value);
  },
  // Another window finds the change when it writes itself.
  onChangeElsewhere() {},
};

/** Has those put back, too, that nobody reads before Android deletes them. */
export async function holdTexts(): Promise<void> {
  for (const key of await keys<string>(database)) {
    if (!known.has(key)) await largeTexts.get(key).catch(console.error);
  }
}
