import { salesKey } from './sales-storage';

/** The last choice of each screen context. Stored on the device under "allCtx". */
export interface HistoryEntry {
  ctx: string;
  id: number;
}

const stored = salesKey<HistoryEntry[]>('allCtx', []);
const asList = (value: unknown): HistoryEntry[] => (Array.isArray(value) ? value : []);

export const withEntry = (list: HistoryEntry[], { ctx, id }: HistoryEntry) => [
  ...asList(list).filter((entry) => entry?.ctx !== ctx),
  { ctx, id },
];

/** A choice of 0 counts as none. */
export const idIn = (history: HistoryEntry[], ctx: string): number | undefined =>
  history.find((entry) => entry?.ctx === ctx)?.id || undefined;

export const storedHistory = {
  read: async () => asList(await stored.read()),
  save: (entry: HistoryEntry) => stored.change((list) => withEntry(list, entry)),
  clear: () => stored.change(() => []),
};
