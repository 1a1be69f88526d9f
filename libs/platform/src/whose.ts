import { inTurn } from './in-turn';
import { preferences } from './preferences';
import { readJson } from './stored-json';

/**
 * Phones are shared, so everything that is kept on the device says whose it is. A person's things go when they log out,
 * and once more when the next person signs in: both call `forgetPerson`.
 */
export type Whose =
  /** Belongs to the person who is signed in, and goes with them. */
  | 'person'
  /** Each entry names its person, and only they find it. It waits for them while others are signed in. */
  | 'each'
  /** The people of a store share it, such as what the store has still to send. */
  | 'store'
  /** Belongs to the running session: a logout removes it, and a sign-in replaces it. */
  | 'session'
  /** Says nothing about anybody. */
  | 'phone';

type Forget = () => unknown;

/** Each forgets something that lies in memory alone. */
const hooks = new Set<Forget>();
/** A person's keys that this start of the app has opened, each with what empties it. */
const opened = new Map<string, Forget>();

/** Calls back when a person's things go. For what a module holds in memory alone: what lies on the device goes by itself. */
export const onPersonGone = (forget: Forget): void => void hooks.add(forget);

/**
 * A person's things also go where their module hasn't loaded since the start. So the device has a list of the keys that
 * hold any. The list only grows: a key that is empty by now does no harm there.
 */
const LIST = '@ofPerson';
/** Versions before this one kept these without a list. */
const UNLISTED = ['@exCurrency', '@taskmodule'];
/** What this start knows to be in the list. */
const listed = new Set<string>();

async function readList(): Promise<string[]> {
  const keys = readJson(await preferences.get(LIST));
  return Array.isArray(keys) ? keys : [];
}

async function putInList(key: string): Promise<void> {
  if (listed.has(key)) return;
  await inTurn(LIST, async () => {
    // Read anew: another window of the browser may have added its own.
    const keys = await readList();
    if (!keys.includes(key)) await preferences.set(LIST, JSON.stringify([...keys, key]));
    listed.add(key);
  });
}

/**
 * Has the key emptied when its person goes. Gives what must run before each writing under the key.
 * @param forget empties it, on the device and in memory
 */
export function openOfPerson(key: string, forget: Forget): () => Promise<void> {
  opened.set(key, forget);
  return () => putInList(key);
}

/**
 * Removes all that is a person's. One failure keeps nothing else from going, and is raised at the end. What this start has
 * opened begins to go at once, and not after a reading: the next person may keep something right after the call.
 */
export async function forgetPerson(): Promise<void> {
  const begun = new Set(opened.keys());
  const forgetting = [...hooks, ...opened.values()].map(async (forget) => forget());
  const results = await Promise.allSettled([...forgetting, forgetAllBut(begun)]);
  const failure = results.find((result) => result.status === 'rejected');
  if (failure) throw failure.reason;
}

async function forgetAllBut(begun: Set<string>): Promise<void> {
  const keys = [...UNLISTED, ...(await readList())].filter((key) => !begun.has(key));
  await Promise.all(keys.map(forgetUnopened));
}

async function forgetUnopened(key: string): Promise<void> {
  await preferences.remove(key);
  // Its module may have loaded meanwhile, and have read what lay there.
  await opened.get(key)?.();
}
