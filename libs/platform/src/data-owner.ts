import { parseJsonOrNothing } from './parse-json';
import { preferences } from './preferences';
import { runExclusive } from './run-exclusive';

/**
 * Phones are shared, so all that is kept on the device says whose it is. `clearUserData` removes a person's data when
 * they log out, and once more when the next person signs in.
 */
export type DataOwner =
  /** Belongs to the person who is signed in, and goes with them. */
  | 'person'
  /** Each entry names its author, and only they find it. It waits for them while others are signed in. */
  | 'author'
  /** The people of a store share it, such as what the store has still to send. */
  | 'store'
  /** Belongs to the running session: a logout removes it, and a sign-in replaces it. */
  | 'session'
  /** Says nothing about anybody. */
  | 'phone';

type Clear = () => unknown;

/** Each empties something that lies in memory alone. */
const userDataListeners = new Set<Clear>();
/** Keys of a person's data that were opened since the app started, with the functions that empty them. */
const openedKeys = new Map<string, Clear>();

/** For modules that hold some of a person's data in memory alone: what lies on the device is removed anyway. */
export const onUserDataCleared = (clear: Clear): void => void userDataListeners.add(clear);

/**
 * The device's list of all keys that have ever held a person's data, so that the data of modules that haven't loaded
 * since the app started is removed, too. Keys never leave the list, since an empty one does no harm.
 */
const KEY_LIST = '@ofPerson';
/** Earlier versions kept a person's data under these keys, and had no list. */
const UNLISTED_KEYS = ['@exCurrency', '@taskmodule'];
/** Keys that are known to be in the list. */
const listedKeys = new Set<string>();

async function readKeyList(): Promise<string[]> {
  const keys = parseJsonOrNothing(await preferences.get(KEY_LIST));
  return Array.isArray(keys) ? keys : [];
}

async function addToKeyList(key: string): Promise<void> {
  if (listedKeys.has(key)) return;
  await runExclusive(KEY_LIST, async () => {
    const keys = await readKeyList();
    if (!keys.includes(key)) await preferences.set(KEY_LIST, JSON.stringify([...keys, key]));
    listedKeys.add(key);
  });
}

/**
 * Declares that a key holds a person's data. `clear` has to empty the key on the device and in memory. The caller has
 * to run the returned function before each writing.
 */
export function clearAtLogout(key: string, clear: Clear): () => Promise<void> {
  openedKeys.set(key, clear);
  return () => addToKeyList(key);
}

/** If one thing can't be removed, the rest still is, and the failure is raised at the end. */
export async function clearUserData(): Promise<void> {
  // Opened keys are emptied before anything is read from the device: right after this call, the next person may store
  // something under them.
  const handledKeys = new Set(openedKeys.keys());
  const clearing = [...userDataListeners, ...openedKeys.values()].map(async (clear) => clear());
  const results = await Promise.allSettled([...clearing, clearAllExcept(handledKeys)]);
  const failure = results.find((result) => result.status === 'rejected');
  if (failure) throw failure.reason;
}

async function clearAllExcept(others: Set<string>): Promise<void> {
  const keys = [...UNLISTED_KEYS, ...(await readKeyList())].filter((key) => !others.has(key));
  await Promise.all(keys.map(clearUnopened));
}

async function clearUnopened(key: string): Promise<void> {
  await preferences.remove(key);
  // Its module may have loaded meanwhile, and have read what lay there.
  await openedKeys.get(key)?.();
}
