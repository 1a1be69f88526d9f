import { askOnce, createState, within, write } from '@mobile/feature-kit';
import { type IHttpResult, MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import { inTurn, jsonKey } from '@mobile/platform';
import { type CountedItem, skuOf } from '../count/counted-item';
import { keepOnDevice } from './keep-on-device';
import { latestRecords, nowAfter, type Removal } from './latest-records';
import { unsentCounts } from './unsent-counts';

interface OpenCount {
  key: string;
  /** Newest first. */
  counted: CountedItem[];
  /**
   * Products removed since the count was opened, or counted without the service knowing yet: whatever others say of
   * them, that stands.
   */
  own: Set<number>;
  /** What was removed before that, though the service may not know yet. */
  removed: Removal[];
  /** What the service has stored is in the list. Until then a write would wipe it. */
  isRestored: boolean;
  isSent: boolean;
  /** Waits for the upload under way, and then takes along all that has changed by then. */
  nextUpload?: Promise<boolean>;
}

/** Whether the list holds what was counted earlier and elsewhere. */
type Earlier = 'coming' | 'known' | 'unknown';

const onDevice = jsonKey<CountedItem[]>('@RMCountedProds', []);
const state = createState({
  countedProducts: [] as CountedItem[],
  earlier: 'known' as Earlier,
  /** The invoice that was decided last, until it is opened again. */
  ended: '',
});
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

/** Adds what was counted earlier or elsewhere. */
function merge(count: OpenCount, others: CountedItem[]): void {
  const { counted, own, removed } = count;
  const known = others.filter((record) => record?.sku && !own.has(skuOf(record)));
  const merged = latestRecords([...counted, ...known], removed);
  const isNews = merged.length !== counted.length || merged.some((it) => !counted.includes(it));
  if (isNews) change(count, merged);
}

const isGone = ({ status, response }: IHttpResult) =>
  status < 400 || (status === 400 && response?.data?.message === 'Data not found');

/** One call at a time for each count, so that an older list never arrives after a newer one. */
const inQueue = <Result>(key: string, job: () => Promise<Result>) => inTurn(`count ${key}`, job);

/** The counts that are being wiped, each with the uploads that are of use only if that fails. */
const wiping = new Map<string, Set<OpenCount>>();

const waitsForWiping = (count: OpenCount) => wiping.get(count.key)?.add(count) !== undefined;

const store = (key: string, counted: CountedItem[], isNew: boolean): Promise<IHttpResult> =>
  write({
    isOvertaken: { because: 'What others have counted was read just before, and is in the list' },
    find: { because: 'It goes out again as a whole, and then replaces itself' },
    send: (to) =>
      isNew
        ? to(MerchandiseReceiptClient).saveCache(key, counted)
        : to(MerchandiseReceiptClient).keepInCache(key, counted),
  });

/** What the service has of the count. */
const cached = ({ key }: OpenCount) =>
  askOnce({ because: 'Whoever opens the count or writes to it asks anew' }, (from) =>
    from(MerchandiseReceiptClient).getCache<CountedItem>(key),
  );

/** Brings the service's copy up to the newest list; gives whether that worked. */
async function upload(count: OpenCount): Promise<boolean> {
  if (count.isRestored && count.isSent) return true;
  if (waitsForWiping(count)) return false;
  const stored = await cached(count);
  if (!Array.isArray(stored)) return false;
  merge(count, stored);
  count.isRestored = true;
  if (count === open) state.set({ earlier: 'known' });
  if (count.isSent) return true;
  if (waitsForWiping(count)) return false;
  const sent = count.counted;
  count.isSent = true;
  const result = await store(count.key, sent, stored.length === 0 && sent.length > 0);
  if (!(sent.length ? result.status < 400 : isGone(result))) {
    count.isSent = false;
    return false;
  }
  // A colleague may count on from there.
  if (count.isSent) for (const record of sent) count.own.delete(skuOf(record));
  // Until the list is on the device, a restart finds its newest records among those unsent.
  if (await keepOnDevice(copyNow())) await unsentCounts.confirm(count.key, sent);
  return true;
}

function bringUpToDate(count: OpenCount): Promise<boolean> {
  count.nextUpload ??= inQueue(count.key, () => {
    count.nextUpload = undefined;
    return upload(count);
  });
  return count.nextUpload;
}

/** Seconds for what was counted earlier. It may come later: the user can count meanwhile. */
const PATIENCE = 5;

/** Gives whether the list holds what was counted earlier and elsewhere. */
async function askForEarlier(count: OpenCount, patience = PATIENCE): Promise<boolean> {
  await within(patience, bringUpToDate(count)).catch(() => undefined);
  if (count === open && !count.isRestored) state.set({ earlier: 'unknown' });
  return count.isRestored;
}

/** Who else counts the invoice may have gone on since this phone last wrote. Where nobody tells, the list stays. */
async function askForOthers(count: OpenCount): Promise<true> {
  const ask = async () => {
    const stored = await cached(count);
    if (Array.isArray(stored)) merge(count, stored);
  };
  await within(PATIENCE, inQueue(count.key, ask)).catch(() => undefined);
  return true;
}

/** Settles once the list holds what the device knows. */
async function openCount(key: string, kept: CountedItem[] = []): Promise<OpenCount> {
  const count: OpenCount = {
    key,
    counted: kept,
    own: new Set(),
    removed: [],
    isRestored: false,
    isSent: true,
  };
  open = count;
  state.set({ earlier: 'coming', ended: '' });
  change(count, kept);
  const { counted, removed } = await unsentCounts.of(key);
  count.removed = removed;
  if (counted.length > 0 || removed.length > 0) count.isSent = false;
  merge(count, counted);
  return count;
}

/**
 * The only writer of the counted list. What changes is in memory and on the device at once, with the service as the line
 * allows.
 */
export const receiptList = {
  state,

  /**
   * Opens the count of an invoice with all that is known of it. Gives whether the service could say what was counted
   * before: if not, it is asked again with each change.
   */
  restore: async (key: string): Promise<boolean> => askForEarlier(await openCount(key)),

  /**
   * Goes on with the count on which the user was, also in an app that was started again meanwhile. Settles once the
   * list holds what the device knows.
   */
  async resume(key: string): Promise<void> {
    const { countedProducts } = state.get();
    const kept = countedProducts.length ? countedProducts : await onDevice.read();
    void askForEarlier(await openCount(key, kept));
  },

  /** Takes in what others have counted, before as well as meanwhile. Gives whether what was counted before is known. */
  async complete(patience?: number): Promise<boolean> {
    if (!open) return true;
    return open.isRestored ? askForOthers(open) : askForEarlier(open, patience);
  },

  record(record: CountedItem): void {
    if (!open) return;
    open.isSent = false;
    const sku = skuOf(record);
    open.own.add(sku);
    change(open, [record, ...open.counted.filter((it) => skuOf(it) !== sku)]);
    keepOnDevice(unsentCounts.record(open.key, record));
    void bringUpToDate(open);
  },

  remove(records: CountedItem[]): void {
    if (!open) return;
    const removed = records.map((record) => ({ sku: skuOf(record), at: nowAfter(record) }));
    const skus = new Set(removed.map(({ sku }) => sku));
    open.isSent = false;
    for (const sku of skus) open.own.add(sku);
    change(
      open,
      open.counted.filter((it) => !skus.has(skuOf(it))),
    );
    keepOnDevice(unsentCounts.remove(open.key, removed));
    void bringUpToDate(open);
  },

  /**
   * Lets go of the open count. What the service lacks of it is still sent, or found by the next `restore`. Gives whether
   * the device has let go of it, too.
   */
  close(): Promise<boolean> {
    open = undefined;
    clearTimeout(copying);
    copying = undefined;
    state.set({ countedProducts: [], earlier: 'known' });
    return keepOnDevice(onDevice.write([]));
  },

  /**
   * Wipes the count of an invoice, on every phone. It waits for the call under way alone: what would follow that goes
   * out only if the wiping fails, and the count stays whole then.
   */
  async clear(key: string): Promise<IHttpResult> {
    const held = new Set<OpenCount>();
    wiping.set(key, held);
    const result = await inQueue(key, () =>
      write({
        isOvertaken: { because: 'Whoever wipes a count means that of everybody' },
        find: { because: 'What is gone can be wiped again' },
        send: (to) => to(MerchandiseReceiptClient).removeCache(key),
      }),
    );
    wiping.delete(key);
    if (isGone(result)) await unsentCounts.drop(key);
    else for (const count of held) void bringUpToDate(count);
    return result;
  },

  /** The invoice is decided: nobody needs its count any more. */
  async end(key: string): Promise<void> {
    if (open?.key === key) {
      Object.assign(open, { isSent: true, isRestored: true });
      void receiptList.close();
    }
    state.set({ ended: key });
    await unsentCounts.drop(key);
    await receiptList.clear(key);
  },
};
