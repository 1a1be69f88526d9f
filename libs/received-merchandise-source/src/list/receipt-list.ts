import { createSharedState, withTimeout } from '@mobile/feature-kit';
import type { IHttpResult } from '@mobile/ondra-br-common-components';
import { jsonKey, runExclusive } from '@mobile/platform';
import { type CountedItem, skuOf } from '../count/counted-item';
import { keepOnDevice } from './keep-on-device';
import { latestRecords, type Removal, timeOf, timesBySku } from './latest-records';
import { isGone, storedCount } from './stored-count';
import { unsentCounts } from './unsent-counts';

/**
 * The counted list of an invoice. Several phones can count one invoice at the same time, often on a poor line. The
 * service keeps one list for all of them, which a phone can only replace as a whole. So each phone does this:
 *
 * 1. What the user counts or removes is in memory and on the device at once (`applyLocalChanges`).
 * 2. A `sync` follows. It merges the service's list with ours: of each product the latest record stands. If the service
 *    lacks one of our changes, it gets the merged list.
 * 3. Another phone may have read the old list before that, and then write it without our change. So the service is
 *    asked again (`scheduleSync`) until our change has stayed there for some seconds.
 *
 * The device keeps the whole list (`storedList`), and apart from it what the service lacks (`unsentCounts`).
 */

/** Until the service is first asked again. Another phone that was writing at the same moment is done by then. */
const RETRY_DELAY_SECONDS = 10;
/** Lengthens each pause: a service may refuse for hours, and two phones may keep undoing each other's change. */
const BACKOFF_FACTOR = 1.1;

/** Made on this phone. */
interface Change {
  what: CountedItem | Removal;
  /** When the service took it, in milliseconds. */
  sentAt?: number;
  /** The service still had it `RETRY_DELAY_SECONDS` later: no other phone has overwritten it. */
  isConfirmed?: boolean;
}

interface InvoiceCount {
  key: string;
  /** The latest record of each product, by any phone. Newest first. */
  counted: CountedItem[];
  /** The last one of each product. */
  localChanges: Change[];
  /** Whether `counted` holds what the service had stored. */
  isRestored: boolean;
  /** Waits for the `sync` under way, and will send everything that has changed by then. */
  queuedSync?: Promise<boolean>;
  retryDelaySeconds: number;
  syncTimer?: ReturnType<typeof setTimeout>;
}

/** Whether we know what was counted earlier or on other phones. */
type EarlierCountStatus = 'loading' | 'loaded' | 'failed';

const storedList = jsonKey<CountedItem[]>('@RMCountedProds', [], { owner: 'store' });
const state = createSharedState({
  countedProducts: [] as CountedItem[],
  earlierCountStatus: 'loaded' as EarlierCountStatus,
  /** The key of the invoice decided last, until one is opened: the search page drops that invoice. */
  lastDecidedKey: '',
});
/** The count of the invoice on which the user is. */
let currentCount: InvoiceCount | undefined;
/** All counts since the app was started, by key. Their changes are still sent after the user has left. */
const counts = new Map<string, InvoiceCount>();

/** Writing a long list blocks a phone for several frames, so it waits until the next screen is there. */
const SAVE_DELAY_MS = 600;
let saveTimer: ReturnType<typeof setTimeout> | undefined;
let lastSave: Promise<unknown> = Promise.resolve();

/** Writes the list to the device, if it has changed, and empties the journal of unsent changes. */
function saveListNow(): Promise<unknown> {
  if (saveTimer) {
    clearTimeout(saveTimer);
    saveTimer = undefined;
    lastSave = Promise.all([
      storedList.write(currentCount?.counted ?? []),
      unsentCounts.flushJournal(),
    ]);
  }
  return lastSave;
}

/** Replaces the list of a count, and shows it if the user is there. */
function showList(count: InvoiceCount, counted: CountedItem[]): void {
  count.counted = counted;
  if (count !== currentCount) return;
  state.set({ countedProducts: counted });
  saveTimer ??= setTimeout(() => keepOnDevice(saveListNow()), SAVE_DELAY_MS);
}

const isRemoval = (what: Change['what']): what is Removal => 'at' in what;
const isRecord = (what: Change['what']): what is CountedItem => !isRemoval(what);

/**
 * Merges our changes into the list, and what the service has `stored` if it was asked. Products that its list lacks
 * stay: another phone may have written it without knowing of them.
 */
function merge(count: InvoiceCount, stored: CountedItem[] = []): void {
  const { counted } = count;
  const changes = count.localChanges.map(({ what }) => what);
  const merged = latestRecords(
    [...changes.filter(isRecord), ...counted, ...stored],
    changes.filter(isRemoval),
  );
  const hasChanged =
    merged.length !== counted.length || merged.some((record) => !counted.includes(record));
  if (hasChanged) showList(count, merged);
}

/** The `changes` that the service's list doesn't show as ours does. */
function findMissing(stored: CountedItem[], changes: Change[], counted: CountedItem[]): Change[] {
  const [theirs, ours] = [timesBySku(stored), timesBySku(counted)];
  return changes.filter(({ what }) => theirs.get(skuOf(what)) !== ours.get(skuOf(what)));
}

/** Notes that the service has all changes now, and which of them it has had for long enough. */
function markSent(changes: Change[], justSent: Change[]): void {
  const now = Date.now();
  for (const change of changes)
    change.isConfirmed =
      change.sentAt !== undefined && now - change.sentAt >= RETRY_DELAY_SECONDS * 1000;
  for (const change of justSent) Object.assign(change, { sentAt: now, isConfirmed: false });
}

/** One call at a time for each count, so that an older list never arrives after a newer one. */
const enqueue = <Result>(key: string, job: () => Promise<Result>) =>
  runExclusive(`count ${key}`, job);

/** The keys of counts that are being wiped. Meanwhile nothing is synced. */
const wiping = new Set<string>();

/** Reads what others have counted, then sends our changes if the service lacks them. Gives whether that worked. */
async function sync(count: InvoiceCount): Promise<boolean> {
  if (wiping.has(count.key)) return false;
  const stored = await storedCount.read(count.key);
  if (!stored) return false;
  merge(count, stored);
  count.isRestored = true;
  if (count === currentCount) state.set({ earlierCountStatus: 'loaded' });

  const { localChanges, counted } = count;
  const unsent = localChanges.filter(({ sentAt }) => !sentAt);
  // An empty list may have been wiped on purpose. So changes that were sent before only go along with the next new one.
  const missing = findMissing(stored, stored.length ? localChanges : unsent, counted);
  if (missing.length > 0) {
    if (wiping.has(count.key)) return false;
    if (!(await storedCount.replace(count.key, counted, { isNewList: stored.length === 0 })))
      return false;
  }
  markSent(localChanges, [...missing, ...unsent]);
  // The records leave `unsentCounts` once the whole list is on the device: a restart must find them in one of the two.
  if (unsent.length && (await keepOnDevice(saveListNow()))) {
    await unsentCounts.confirm(count.key, counted);
  }
  return true;
}

/**
 * Plans the next `sync` while changes aren't confirmed: after the last product nothing else would start one, and a
 * colleague could finish the invoice without it.
 */
function scheduleSync(count: InvoiceCount): void {
  clearTimeout(count.syncTimer);
  if (count.localChanges.every(({ isConfirmed }) => isConfirmed)) return;
  count.syncTimer = setTimeout(() => requestSync(count), count.retryDelaySeconds * 1000);
  count.retryDelaySeconds *= BACKOFF_FACTOR;
}

/** Starts a `sync`, or joins the waiting one. */
function requestSync(count: InvoiceCount): Promise<boolean> {
  count.queuedSync ??= enqueue(count.key, () => {
    count.queuedSync = undefined;
    return sync(count).finally(() => scheduleSync(count));
  });
  return count.queuedSync;
}

/** The user can count without the earlier count, and it may still arrive later. */
const COUNT_TIMEOUT_SECONDS = 5;

/**
 * Asks for what others have counted, and gives whether the earlier count is known. If it was known before, a longer
 * `timeoutSeconds` isn't used: newer counts are not worth the wait.
 */
async function loadEarlierCount(
  count: InvoiceCount,
  timeoutSeconds = COUNT_TIMEOUT_SECONDS,
): Promise<boolean> {
  const seconds = count.isRestored ? COUNT_TIMEOUT_SECONDS : timeoutSeconds;
  await withTimeout(seconds, requestSync(count)).catch(() => undefined);
  if (count === currentCount && !count.isRestored) state.set({ earlierCountStatus: 'failed' });
  return count.isRestored;
}

/** Where both change a product, the later change stands. */
function mergeChanges(earlier: Change[], later: Change[]): Change[] {
  const skus = new Set(later.map(({ what }) => skuOf(what)));
  return [...earlier.filter(({ what }) => !skus.has(skuOf(what))), ...later];
}

/** Shows what the user has just counted or removed, then sends it. */
function applyLocalChanges(count: InvoiceCount, changes: Change['what'][]): void {
  count.localChanges = mergeChanges(
    count.localChanges,
    changes.map((what) => ({ what })),
  );
  count.retryDelaySeconds = RETRY_DELAY_SECONDS;
  merge(count);
  void requestSync(count);
}

/** For a product that is removed and counted anew: if a colleague's clock is ahead, their old record would win. */
function ensureLaterThanRemoval({ localChanges }: InvoiceCount, record: CountedItem): CountedItem {
  const removals = localChanges.map(({ what }) => what).filter(isRemoval);
  const removed = timeOf(removals.find(({ sku }) => sku === skuOf(record))?.at);
  if (timeOf(record.timeAddedList) > removed) return record;
  return { ...record, timeAddedList: new Date(removed + 1).toISOString() };
}

/** For a count that is wiped or decided. */
function dropLocalChanges(key: string): Promise<unknown> {
  const count = counts.get(key);
  if (count) count.localChanges = [];
  return unsentCounts.drop(key);
}

/** Makes this the `currentCount`. Settles once the list holds what the device knows. */
async function enterCount(key: string, savedList: CountedItem[] = []): Promise<InvoiceCount> {
  // A `sync` of the last visit may still be under way: with the same object, it also sends what changes now.
  const count = counts.get(key) ?? {
    key,
    counted: [],
    localChanges: [],
    isRestored: false,
    retryDelaySeconds: RETRY_DELAY_SECONDS,
  };
  counts.set(key, count);
  count.localChanges = count.localChanges.filter(({ isConfirmed }) => !isConfirmed);
  count.isRestored = false;
  count.retryDelaySeconds = RETRY_DELAY_SECONDS;
  currentCount = count;
  state.set({ earlierCountStatus: 'loading', lastDecidedKey: '' });
  showList(count, savedList);
  const { counted, removed } = await unsentCounts.read(key);
  const unsent = [...removed, ...counted].map((what) => ({ what }));
  count.localChanges = mergeChanges(unsent, count.localChanges);
  merge(count);
  return count;
}

/** Nobody else writes the counted list. */
export const receiptList = {
  state,

  /** Opens the count of a searched invoice. Gives whether the service could say what was counted before. */
  open: async (key: string): Promise<boolean> => loadEarlierCount(await enterCount(key)),

  /** Opens the count on which the user was before a restart. Settles once the device has been read. */
  async resumeAfterRestart(key: string): Promise<void> {
    const { countedProducts } = state.get();
    const savedList = countedProducts.length ? countedProducts : await storedList.read();
    void loadEarlierCount(await enterCount(key, savedList));
  },

  /**
   * Asks for what others have counted by now. Gives whether the earlier count is known.
   *
   * @param timeoutSeconds how long to wait for it, if it isn't known yet
   */
  refresh: async (timeoutSeconds?: number): Promise<boolean> =>
    !currentCount || loadEarlierCount(currentCount, timeoutSeconds),

  /** Has the next `refresh` wait for an answer: the count has to be up to date before lines go back to the supplier. */
  invalidate(): void {
    if (currentCount) currentCount.isRestored = false;
  },

  /** Gives the record as it stands in the list. */
  record(counted: CountedItem): CountedItem {
    if (!currentCount) return counted;
    const record = ensureLaterThanRemoval(currentCount, counted);
    keepOnDevice(unsentCounts.record(currentCount.key, record));
    applyLocalChanges(currentCount, [record]);
    return record;
  },

  remove(records: CountedItem[]): void {
    if (!currentCount) return;
    const removed = records.map((record) => ({
      sku: skuOf(record),
      at: record.timeAddedList ?? '', // which record it was, not when it was removed
    }));
    keepOnDevice(unsentCounts.remove(currentCount.key, removed));
    applyLocalChanges(currentCount, removed);
  },

  /**
   * Leaves the open count. Changes that the service lacks are still sent, or found by the next `open`. Gives whether
   * the list could be taken off the device.
   */
  close(): Promise<boolean> {
    currentCount = undefined;
    clearTimeout(saveTimer);
    saveTimer = undefined;
    state.set({ countedProducts: [], earlierCountStatus: 'loaded' });
    return keepOnDevice(storedList.write([]));
  },

  /** Waits for the call that is under way, but not for syncs in line: they run only if the wiping fails. */
  async wipeForEveryone(key: string): Promise<IHttpResult> {
    wiping.add(key);
    const result = await enqueue(key, () => storedCount.wipe(key));
    wiping.delete(key);
    const count = counts.get(key);
    if (isGone(result)) await dropLocalChanges(key);
    else if (count) void requestSync(count);
    return result;
  },

  /** For an invoice that is decided. */
  async discard(key: string): Promise<void> {
    if (currentCount?.key === key) void receiptList.close();
    state.set({ lastDecidedKey: key });
    await dropLocalChanges(key);
    await receiptList.wipeForEveryone(key);
  },
};
