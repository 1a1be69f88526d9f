import { createStore, get, set } from 'idb-keyval';
import { preferences } from './preferences';

/** Where texts outlive the app. */
export type TextPlace = Pick<typeof preferences, 'get' | 'set' | 'onChangeElsewhere'>;

let opened: ReturnType<typeof createStore> | undefined;
const database = () => {
  opened ??= createStore('large-texts', 'texts');
  return opened;
};

/** For texts that hold photos: Android writes all its preferences anew with every one that changes. */
export const largeTexts: TextPlace = {
  async get(key) {
    const earlier = await preferences.get(key);
    if (earlier !== null) {
      await set(key, earlier, database());
      await preferences.remove(key);
    }
    return (await get<string>(key, database())) ?? null;
  },
  set: (key, value) => set(key, value, database()),
  // Another window finds the change when it writes itself.
  onChangeElsewhere() {},
};
