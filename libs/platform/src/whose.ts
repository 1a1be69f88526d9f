import { inTurn } from './in-turn';
import { preferences } from './preferences';
import { readJson } from './stored-json';

/** Whose it is that lies on the device. Phones are shared: whoever keeps something there says it. */
export type Whose =
  /** Of who is signed in. It goes by itself when they log out, and when somebody else signs in. */
  | 'person'
  /** Each entry names its person, and only they find it. It waits for them, whoever signs in meanwhile. */
  | 'each'
  /** What the people of a store share, such as what it has still to send. */
  | 'store'
  /** Of the running session: who signs out removes it, and who signs in replaces it. */
  | 'session'
  /** Says nothing of anybody. */
  | 'phone';

type Forget = () => unknown;

const hooks = new Set<Forget>();
/** How to forget the keys that this start of the app has opened. */
const opened = new Map<string, Forget>();

/** For what a person leaves in memory alone. */
export const onPersonGone = (forget: Forget): void => void hooks.add(forget);

/** The keys that hold something of the person. Most modules load at their first use, and a later start may not open them. */
const LIST = '@ofPerson';
let listed: Set<string> | undefined;

async function readListed(): Promise<Set<string>> {
  const keys = readJson(await preferences.get(LIST));
  return new Set(Array.isArray(keys) ? keys : []);
}

/** Gives what must run before the key is written. */
export function openOfPerson(key: string, forget: Forget): () => Promise<void> {
  opened.set(key, forget);
  return async () => {
    if (listed?.has(key)) return;
    await inTurn(LIST, async () => {
      listed ??= await readListed();
      if (listed.has(key)) return;
      await preferences.set(LIST, JSON.stringify([...listed, key]));
      listed.add(key);
    });
  };
}

/** Everything is tried, also after one thing has failed, and only then the failure is told. */
export async function forgetPerson(): Promise<void> {
  const unopened = [...(await readListed())].filter((key) => !opened.has(key));
  const removals = unopened.map((key) => () => preferences.remove(key));
  const results = await Promise.allSettled(
    [...hooks, ...opened.values(), ...removals].map(async (forget) => forget()),
  );
  const failure = results.find((result) => result.status === 'rejected');
  if (failure) throw failure.reason;
  await inTurn(LIST, async () => {
    await preferences.remove(LIST);
    listed = undefined;
  });
}
