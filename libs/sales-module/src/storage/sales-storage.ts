import { jsonKey } from '@mobile/platform';

const PREFIX = '@onlineSalesStorage';

/**
 * What both sales modules keep on the device; they read what the other one wrote. Whoever enters them as another person
 * doesn't find what the last one has chosen.
 */
export const salesKey = <Value>(name: string, empty: Value) =>
  jsonKey<Value>(`${PREFIX}/${name}`, empty, { of: 'each', asStored: true });

export const salesStorage = {
  /** An empty list for what was never stored. */
  get: <Value = unknown>(name: string) => salesKey<Value | never[]>(name, []).read(),
  /** Without a value it is removed. */
  async set(name: string, value?: unknown): Promise<true> {
    await salesKey<unknown>(name, []).change(() => value);
    return true;
  },
};
