import { Preferences } from '@capacitor/preferences';

/** In the browser's local storage, each key begins with this. */
const PREFIX = 'CapacitorStorage.';

/** Small texts that outlive the app: the phone's preferences, or the browser's local storage. */
export const preferences = {
  async get(key: string): Promise<string | null> {
    return (await Preferences.get({ key })).value;
  },
  async set(key: string, value: string): Promise<void> {
    await Preferences.set({ key, value });
  },
  async remove(key: string): Promise<void> {
    await Preferences.remove({ key });
  },
  /** Calls back when another window of the browser has changed the text. */
  onChangeElsewhere(key: string, listener: () => void): void {
    globalThis.addEventListener?.('storage', (event: StorageEvent) => {
      if (event.key === null || event.key === PREFIX + key) listener();
    });
  },
};
