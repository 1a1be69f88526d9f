import { jsonKey } from '@mobile/platform';

const PREFIX = '@onlineSalesStorage';

/**
 * A key on the device that both sales modules read and write. The values stay when the user logs out (`author`):
 * `saveUserAccess` and `restoreFilters` hide them from the next person. `isRaw`: a value comes back as it was written,
 * even if `empty` has another shape.
 */
export const salesKey = <Value>(name: string, empty: Value) =>
  jsonKey<Value>(`${PREFIX}/${name}`, empty, { owner: 'author', isRaw: true });

export const salesStorage = {
  /** Gives an empty list for what was never stored. */
  get: <Value = unknown>(name: string) => salesKey<Value | never[]>(name, []).read(),
  /** Other apps remove a value by setting none, and expect `true` as the answer. */
  async set(name: string, value?: unknown): Promise<true> {
    await salesKey<unknown>(name, []).change(() => value);
    return true;
  },
  remove: (name: string) => salesStorage.set(name, undefined),
};
