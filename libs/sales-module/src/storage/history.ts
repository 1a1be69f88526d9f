import { salesKey } from './sales-storage';

/**
 * The banner, region, store… that the user opened last in each screen context. Stored on the device under "allCtx".
 * Only other apps read it.
 */
export interface HistoryEntry {
  ctx: string;
  id: number;
}

const stored = salesKey<HistoryEntry[]>('allCtx', []);
const asList = (value: unknown): HistoryEntry[] => (Array.isArray(value) ? value : []);

export const storedHistory = {
  read: async () => asList(await stored.read()),
  save: (entry: HistoryEntry) =>
    stored.change((list) => [...asList(list).filter((other) => other?.ctx !== entry.ctx), entry]),
  clear: () => stored.change(() => []),
};
