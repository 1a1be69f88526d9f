import { createState } from '@mobile/feature-kit';
import { type IHttpResult, MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import { inTurn, jsonKey } from '@mobile/platform';
import type { CountedItem } from '../count/counted-item';
import { keepOnDevice } from './keep-on-device';
import { type Unsent, unsentCounts } from './unsent-counts';

interface OpenCount {
  key: string;
  /** Newest first. */
  counted: CountedItem[];
  removed: Set<number>;
  /** What the service has stored is in the list. Until then a write would wipe it. */
  isRestored: boolean;
  isSent: boolean;
}

const onDevice = jsonKey<CountedItem[]>('@RMCountedProds', []);
const state = createState({ countedProducts: [] as CountedItem[] });
let open: OpenCount | undefined;

/** A long list takes a phone several frames to write: it waits until the next screen is there. */
const COPY_AFTER = 600;
let copying: ReturnType<typeof setTimeout> | undefined;
let copied: Promise<unknown> = Promise.resolve();

/** Settles once the device has the whole list. */
function copyNow(): Promise<unknown> {
  if (copying) {
    clearTimeout(copying);
    copying = undefined;
    copied = Promise.all([onDevice.write(open?.counted ?? []), unsentCounts.gather()]);
  }
  return copied;
}

function change(count: OpenCount, counted: CountedItem[]): void {
  count.counted = counted;
  if (count !== open) return;
  state.set({ countedProducts: counted });
  copying ??= setTimeout(() => keepOnDevice(copyNow()), COPY_AFTER);
}

/** Adds what was counted earlier or elsewhere. What this device has recorded or removed since stands. */
function merge(count: OpenCount, earlier: CountedItem[]): void {
  const known = new Set([...count.removed, ...count.counted.map(({ sku }) => sku)]);
  const more = earlier.filter((record) => record?.sku && !known.has(record.sku));
  if (more.length === 0) return;
  const time = ({ timeAddedList }: CountedItem) => Date.parse(timeAddedList) || 0;
  change(
    count,
    [...count.counted, ...more].sort((a, b) => time(b) - time(a)),
  );
}

/** The device may have kept an older list than what it has still to send. */
function mergeUnsent(count: OpenCount, kept: CountedItem[], { counted, removed }: Unsent): void {
  if (counted.length === 0 && removed.length === 0) return;
  count.isSent = false;
  change(
    count,
    count.counted.filter((record) => !kept.includes(record)),
  );
  merge(count, counted);
  for (const sku of removed) count.removed.add(sku);
  merge(count, kept);
}

const isGone = ({ status, response }: IHttpResult) =>
  status < 400 || (status === 400 && response?.data?.message === 'Data not found');

/** One call at a time for each count, so that an older list never arrives after a newer one. */
const inQueue = <Result>(key: string, job: () => Promise<Result>) => inTurn(`count ${key}`, job);

/** Brings the service's copy up to the newest list; gives whether that worked. */
const bringUpToDate = (count: OpenCount): Promise<boolean> =>
  inQueue(count.key, async () => {
    if (count.isRestored && count.isSent) return true;
    const stored = await MerchandiseReceiptClient.getCache<CountedItem>(count.key);
    if (!Array.isArray(stored)) return false;
    if (!count.isRestored) merge(count, stored);
    count.isRestored = true;
    if (count.isSent) return true;
    const sent = count.counted;
    count.isSent = true;
    const { saveCache, keepInCache } = MerchandiseReceiptClient;
    const isNew = stored.length === 0 && sent.length > 0;
    const result = await (isNew ? saveCache : keepInCache)(count.key, sent);
    if (!(sent.length ? result.status < 400 : isGone(result))) {
      count.isSent = false;
      return false;
    }
    // Until the list is on the device, a restart finds its newest records among those unsent.
    if (await keepOnDevice(copyNow())) await unsentCounts.confirm(count.key, sent);
    return true;
  });

/** Settles once the list holds what the device knows. */
async function openCount(key: string, kept: CountedItem[] = []): Promise<OpenCount> {
  const count = {
    key,
    counted: kept,
    removed: new Set<number>(),
    isRestored: false,
    isSent: true,
  };
  open = count;
  change(count, kept);
  mergeUnsent(count, kept, await unsentCounts.of(key));
  return count;
}

/**
 * The only writer of the counted list. What changes is in memory and on the device at once, with the service as the line
 * allows.
 */
export const receiptList = {
  state,

  /**
   * Opens the count of an invoice with all that is known of it; `kept` is what a restarted app has found on the
   * device. Gives whether the service could say what was counted before: if not, it is asked again with each change.
   */
  async restore(key: string, kept?: CountedItem[]): Promise<boolean> {
    return bringUpToDate(await openCount(key, kept));
  },

  /**
   * Goes on with the count on which the user was, also in an app that was started again meanwhile. Settles once the
   * list holds what the device knows.
   */
  async resume(key: string): Promise<void> {
    const { countedProducts } = state.get();
    const kept = countedProducts.length ? countedProducts : await onDevice.read();
    void bringUpToDate(await openCount(key, kept));
  },

  record(record: CountedItem): void {
    if (!open) return;
    open.isSent = false;
    open.removed.delete(record.sku);
    change(open, [record, ...open.counted.filter(({ sku }) => sku !== record.sku)]);
    keepOnDevice(unsentCounts.record(open.key, record));
    void bringUpToDate(open);
  },

  remove(records: CountedItem[]): void {
    if (!open) return;
    const skus = new Set(records.map(({ sku }) => sku));
    open.isSent = false;
    for (const sku of skus) open.removed.add(sku);
    change(
      open,
      open.counted.filter(({ sku }) => !skus.has(sku)),
    );
    keepOnDevice(unsentCounts.remove(open.key, skus));
    void bringUpToDate(open);
  },

  /** Lets go of the open count. What the service lacks of it is still sent, or found by the next `restore`. */
  close(): void {
    open = undefined;
    clearTimeout(copying);
    copying = undefined;
    state.set({ countedProducts: [] });
    keepOnDevice(onDevice.write([]));
  },

  /** Wipes the count of an invoice, on every phone. After a failure it stays whole. */
  async clear(key: string): Promise<IHttpResult> {
    const result = await inQueue(key, () => MerchandiseReceiptClient.removeCache(key));
    if (isGone(result)) await unsentCounts.drop(key);
    return result;
  },

  /** The invoice is decided: nobody needs its count any more. */
  async end(key: string): Promise<void> {
    if (open?.key === key) Object.assign(open, { isSent: true, isRestored: true });
    await unsentCounts.drop(key);
    await receiptList.clear(key);
  },
};
