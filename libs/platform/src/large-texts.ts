import { get, keys, promisifyRequest, set, type UseStore } from 'idb-keyval';
import { platformName } from './device';
import { deviceDatabases, reopenAfterDeletion } from './device-databases';
import { preferences } from './preferences';

/**
 * Long texts and photos lie in a database of their own, since Android writes all preferences again when one changes.
 * - Its connection may close at any time. The next use opens it again.
 * - Android may delete the database. So there memory holds all texts, too (`mirror`), and the next database gets them.
 * - Earlier versions kept these texts among the preferences. Each is taken over when it is first read.
 */

/** A place on the device for texts: the `preferences` or `largeTexts`. */
export type TextStorage = Pick<typeof preferences, 'get' | 'set'>;

/** On Android: all texts that the database should hold. */
const mirror = new Map<string, string>();

function addToMirror(key: string, text: string): void {
  if (platformName() === 'android') mirror.set(key, text);
}

async function open(): Promise<IDBDatabase> {
  const opening = deviceDatabases.open('large-texts');
  let isNew = false;
  opening.onupgradeneeded = () => {
    opening.result.createObjectStore('texts');
    isNew = true;
  };
  const connection = await promisifyRequest(opening);
  // Written one by one. If one text doesn't fit any more, the others are still put back.
  if (isNew) for (const [key, text] of mirror) set(key, text, database).catch(console.error);
  reopenAfterDeletion(connection, () => database('readonly', async () => {}));
  return connection;
}

let opened: Promise<IDBDatabase> | undefined;

/** Throws when the database has closed or can't be opened. The next call then opens it again. */
async function beginTransaction(mode: IDBTransactionMode): Promise<IDBTransaction> {
  opened ??= open();
  const connection = opened;
  try {
    return (await connection).transaction('texts', mode);
  } catch (error) {
    if (opened === connection) opened = undefined;
    throw error;
  }
}

/** Seconds that the database has on an iPhone. */
const TIMEOUT_SECONDS = 5;

/**
 * On an iPhone, throws if there is no result in time. While the app sleeps, iOS may end the process that keeps the
 * databases. A request that was under way then, and all after it, may get neither an answer nor an error. But tools
 * open only once these texts were read, and a photo is sent only once it was written here.
 */
async function withTimeout<Result>(work: Result | PromiseLike<Result>): Promise<Result> {
  if (platformName() !== 'ios') return work;
  let left = TIMEOUT_SECONDS;
  let timer: ReturnType<typeof setInterval> | undefined;
  const end = new Promise<never>((_, reject) => {
    // Each second is counted by itself, so that the hours for which a phone sleeps count as one.
    timer = setInterval(() => {
      left -= 1;
      if (left > 0) return;
      opened = undefined;
      reject(new Error('The database of large texts gives no answer'));
    }, 1000);
  });
  return Promise.race([work, end]).finally(() => clearInterval(timer));
}

const database: UseStore = async (mode, use) => {
  const retry = () => beginTransaction(mode);
  // The first try may find the connection closed, and the second that all databases were lost.
  const transaction = await withTimeout(beginTransaction(mode).catch(retry).catch(retry));
  // A transaction that comes too late isn't used: a newer text may have been written since.
  return withTimeout(use(transaction.objectStore('texts')));
};

/** Keys of earlier versions' texts that have found no room here yet. */
const notMigrated = new Set<string>();

function write(key: string, text: string): Promise<void> {
  // Remembered before the writing, which a deletion of the database may cut off.
  addToMirror(key, text);
  return set(key, text, database);
}

async function migrate(key: string, earlier: string): Promise<void> {
  notMigrated.add(key);
  await write(key, earlier);
  await preferences.remove(key);
  notMigrated.delete(key);
}

export const largeTexts: TextStorage = {
  async get(key) {
    const earlier = await preferences.get(key);
    if (earlier === null) {
      const text = (await get<string>(key, database)) ?? null;
      if (text !== null && !mirror.has(key)) addToMirror(key, text);
      return text;
    }
    await migrate(key, earlier).catch(console.error);
    return earlier;
  },
  // Stores read their text before they first write it, so `notMigrated` is complete by then.
  async set(key, value) {
    if (notMigrated.has(key)) await migrate(key, value);
    else await write(key, value);
  },
};

/** For Android alone: so every text can be put back after it has deleted the database. */
export async function mirrorLargeTexts(): Promise<void> {
  for (const key of await keys<string>(database)) {
    if (!mirror.has(key)) await largeTexts.get(key).catch(console.error);
  }
}
