import { createStore, get, set } from 'idb-keyval';
import { preferences } from './preferences';

/** Where texts outlive the app. */
export type TextPlace = Pick<typeof preferences, 'get' | 'set' | 'onChangeElsewhere'>;

let opened: ReturnType<typeof createStore> | undefined;
const database = () => {
  opened ??= createStore('large-texts', 'texts');
  return opened;
};

/** Those of earlier versions for which there was no room here. */
const notTaken = new Set<string>();

/** Takes over what earlier versions kept among the preferences. */
async function take(key: string, earlier: string): Promise<void> {
  notTaken.add(key);
  await set(key, earlier, database());
  await preferences.remove(key);
  notTaken.delete(key);
}

/**
 * For texts that are long, or hold photos: Android writes all its preferences anew with every one that changes.
 */
export const largeTexts: TextPlace = {
  async get(key) {
    const earlier = await preferences.get(key);
    if (earlier === null) return (await get<string>(key, database())) ?? null;
    await take(key, earlier).catch(console.error);
    return earlier;
  },
  async set(key, value) {
    if (notTaken.has(key)) await take(key, value);
    else await set(key, value, database());
  },
  // Another window finds the change when it writes itself.
  onChangeElsewhere() {},
};
