import { createSharedState, withTimeout } from '@mobile/feature-kit';
import type { IHttpResult } from '@mobile/ondra-br-common-components';
import { jsonKey, runExclusive } from '@mobile/platform';
import { type CountedItem, skuOf } from '../count/counted-item';
import { keepOnDevice } from './keep-on-device';
import { latestRecords, type Removal, timeOf } from './latest-records';
import { isGone, storedCount } from './stored-count';
import { unsentCounts } from './unsent-counts';

/**
 * The counted list of an invoice. Several phones can count one invoice at the same time, often on a poor line. The
 * service keeps one list for all of them, which a phone can only replace as a whole. So each phone works in these
 * steps:
 *
 * 1. What the user counts or removes is in memory and on the device at once (`changeHere`).
 * 2. An `exchange` follows. It reads the service's list and merges it with ours: of each product the latest record
 *    stands. If the service lacks one of our changes, it gets the merged list.
 * 3. Another phone may have read the old list before that, and write it after, without our change. So the service is
 *    asked again (`askAgain`) until our change has stayed there for some seconds.
 */

/**
 * Seconds until the service is first asked again. Another phone that was writing at the same moment is done by then.
 */
const RETRY_DELAY_SECONDS = 10;
/**
 * Each pause is longer than the last by this factor: a service may refuse for hours, and two phones may keep undoing
 * each other's change.
 */
const BACKOFF_FACTOR = 1.1;

/** A product was counted or removed on this phone. */
interface Change {
  what: CountedItem | Removal;
  /** When the service took the change, in milliseconds. */
  sentAt?: number;
  /** The service still had the change `RETRY_DELAY_SECONDS` seconds later: no other phone has overwritten it. */
  isSettled?: boolean;
}

interface OpenCount {
  key: string;
  /** The latest record of each product, by any phone. Newest first. */
  counted: CountedItem[];
  /** The changes made on this phone, only the last one of each product. */
  own: Change[];
  /** Whether `counted` holds what the service had stored. */
  isRestored: boolean;
  /** The exchange that waits for the one under way. It will send everything that has changed by then. */
  nextExchange?: Promise<boolean>;
  /** Seconds until the service is asked again. */
  pause: number;
  /** The timer for that. */
  asking?: ReturnType<typeof setTimeout>;
}

/** Whether we know what was counted earlier or on other phones. */
type Earlier = 'coming' | 'known' | 'unknown';

const onDevice = jsonKey<CountedItem[]>('@RMCountedProds', [], { owner: 'store' });
const state = createSharedState({
  countedProducts: [] as CountedItem[],
  earlier: 'known' as Earlier,
  /** The key of the invoice that was decided last, until it is opened again. The search page then forgets it. */
  ended: '',
});
/** The count of the invoice on which the user is. */
let open: OpenCount | undefined;
/** All counts since the app was started, by their keys. Their changes are still sent after the user has left. */
const counts = new Map<string, OpenCount>();

/** Milliseconds. Writing a long list blocks a phone for several frames, so it waits until the next screen is there. */
const COPY_DELAY_MS = 600;
let copying: ReturnType<typeof setTimeout> | undefined;
let copied: Promise<unknown> = Promise.resolve();

/** Writes the whole list to the device now, if it has changed. Settles once the list is written. */
function copyNow(): Promise<unknown> {
  if (copying) {
    clearTimeout(copying);
    copying = undefined;
    copied = Promise.all([onDevice.write(open?.counted ?? []), unsentCounts.gather()]);
  }
  return copied;
}

/** Replaces the list of a count, and shows it if the user is there. */
function showList(count: OpenCount, counted: CountedItem[]): void {
  count.counted = counted;
  if (count !== open) return;
  state.set({ countedProducts: counted });
  copying ??= setTimeout(() => keepOnDevice(copyNow()), COPY_DELAY_MS);
}

const timesOf = (list: CountedItem[]) =>
  new Map(list.map((it) => [skuOf(it), timeOf(it.timeAddedList)]));

const isRemoval = (it: CountedItem | Removal): it is Removal => 'at' in it;
const isRecord = (it: CountedItem | Removal): it is CountedItem => !isRemoval(it);

/**
 * Merges a list from the service into ours. Products that their list lacks stay: another phone may have written it
 * without knowing of them.
 */
function merge(count: OpenCount, others: CountedItem[]): void {
  const { counted } = count;
  const own = count.own.map(({ what }) => what);
  const merged = latestRecords(
    [...own.filter(isRecord), ...counted, ...others],
    own.filter(isRemoval),
  );
  const isNews = merged.length !== counted.length || merged.some((it) => !counted.includes(it));
  if (isNews) showList(count, merged);
}

/** The `changes` that the service's list doesn't show as ours does. */
function lackingIn(stored: CountedItem[], changes: Change[], counted: CountedItem[]): Change[] {
  const [theirs, ours] = [timesOf(stored), timesOf(counted)];
  return changes.filter(({ what }) => theirs.get(skuOf(what)) !== ours.get(skuOf(what)));
}

/** Notes that the service has all changes now, and which of them it has had for long enough. */
function markSent(own: Change[], justSent: Change[]): void {
  const now = Date.now();
  for (const it of own)
    it.isSettled = it.sentAt !== undefined && now - it.sentAt >= RETRY_DELAY_SECONDS * 1000;
  for (const it of justSent) Object.assign(it, { sentAt: now, isSettled: false });
}

/** One call at a time for each count, so that an older list never arrives after a newer one. */
const inQueue = <Result>(key: string, job: () => Promise<Result>) =>
  runExclusive(`count ${key}`, job);

/** The keys of counts that are being wiped. Meanwhile nothing is exchanged. */
const wiping = new Set<string>();

/** Reads what others have counted, then sends our changes if the service lacks them. Gives whether that worked. */
async function exchange(count: OpenCount): Promise<boolean> {
  if (wiping.has(count.key)) return false;
  const stored = await storedCount.read(count.key);
  if (!stored) return false;
  merge(count, stored);
  count.isRestored = true;
  if (count === open) state.set({ earlier: 'known' });

  const { own, counted } = count;
  const unsent = own.filter(({ sentAt }) => !sentAt);
  // An empty list was wiped, lost, or is just being written anew. Changes that were sent before come back only together
  // with the next new one.
  const missing = lackingIn(stored, stored.length ? own : unsent, counted);
  if (missing.length > 0) {
    if (wiping.has(count.key)) return false;
    if (!(await storedCount.replace(count.key, counted, stored.length === 0))) return false;
  }
  markSent(own, [...missing, ...unsent]);
  // The records leave `unsentCounts` only when the whole list is on the device: a restart must find them in one of the
  // two.
  if (unsent.length && (await keepOnDevice(copyNow()))) {
    await unsentCounts.confirm(count.key, counted);
  }
  return true;
}

/**
 * Plans the next exchange while changes aren't settled. After the last product nothing else would start one, and a
 * colleague could finish the invoice without that product.
 */
function askAgain(count: OpenCount): void {
  clearTimeout(count.asking);
  if (count.own.every(({ isSettled }) => isSettled)) return;
  count.asking = setTimeout(() => bringUpToDate(count), count.pause * 1000);
  count.pause *= BACKOFF_FACTOR;
}

/** Starts an exchange, or joins the one that is waiting already. */
function bringUpToDate(count: OpenCount): Promise<boolean> {
  count.nextExchange ??= inQueue(count.key, () => {
    count.nextExchange = undefined;
    return exchange(count).finally(() => askAgain(count));
  });
  return count.nextExchange;
}

/** Seconds to wait for the earlier count. The user can count without it, and it may still arrive later. */
const COUNT_TIMEOUT_SECONDS = 5;

/**
 * Asks for what others have counted, and gives whether the earlier count is known. If it was known before, a longer
 * `timeoutSeconds` isn't used: counts that came since are not worth the wait.
 */
async function askForOthers(
  count: OpenCount,
  timeoutSeconds = COUNT_TIMEOUT_SECONDS,
): Promise<boolean> {
  const seconds = count.isRestored ? COUNT_TIMEOUT_SECONDS : timeoutSeconds;
  await withTimeout(seconds, bringUpToDate(count)).catch(() => undefined);
  if (count === open && !count.isRestored) state.set({ earlier: 'unknown' });
  return count.isRestored;
}

/** Both lists of changes in one. Where both change a product, the later change stands. */
function followed(earlier: Change[], later: Change[]): Change[] {
  const skus = new Set(later.map(({ what }) => skuOf(what)));
  return [...earlier.filter(({ what }) => !skus.has(skuOf(what))), ...later];
}

/** What the user has just counted or removed: shows it at once, then sends it. */
function changeHere(count: OpenCount, changes: Change['what'][]): void {
  count.own = followed(
    count.own,
    changes.map((what) => ({ what })),
  );
  count.pause = RETRY_DELAY_SECONDS;
  merge(count, count.counted);
  void bringUpToDate(count);
}

/**
 * A product can be removed and then counted anew. If the clock of the colleague who had counted it is ahead, their
 * record would win over the new one.
 */
function laterThanRemoved({ own }: OpenCount, record: CountedItem): CountedItem {
  const removals = own.map(({ what }) => what).filter(isRemoval);
  const removed = timeOf(removals.find(({ sku }) => sku === skuOf(record))?.at);
  if (timeOf(record.timeAddedList) > removed) return record;
  return { ...record, timeAddedList: new Date(removed + 1).toISOString() };
}

/** Drops the changes that were made here: the count is wiped or decided. */
function forget(key: string): Promise<unknown> {
  const count = counts.get(key);
  if (count) count.own = [];
  return unsentCounts.drop(key);
}

/** Makes this the count on which the user is. Settles once the list holds what the device knows. */
async function openCount(key: string, kept: CountedItem[] = []): Promise<OpenCount> {
  // An exchange of the last visit may still be under way. It uses the same object, so it will also send what changes
  // now.
  const count = counts.get(key) ?? {
    key,
    counted: [],
    own: [],
    isRestored: false,
    pause: RETRY_DELAY_SECONDS,
  };
  counts.set(key, count);
  count.own = count.own.filter(({ isSettled }) => !isSettled);
  count.isRestored = false;
  count.pause = RETRY_DELAY_SECONDS;
  open = count;
  state.set({ earlier: 'coming', ended: '' });
  showList(count, kept);
  const { counted, removed } = await unsentCounts.of(key);
  const unsent = [...removed, ...counted].map((what) => ({ what }));
  count.own = followed(unsent, count.own);
  merge(count, count.counted);
  return count;
}

/** What pages and contexts use of all this. Nobody else writes the counted list. */
export const receiptList = {
  state,

  /** Opens the count of an invoice that was searched. Gives whether the service could say what was counted before. */
  restore: async (key: string): Promise<boolean> => askForOthers(await openCount(key)),

  /** Opens the count on which the user was before the app was started again. Settles once the device has been read. */
  async resume(key: string): Promise<void> {
    const { countedProducts } = state.get();
    const kept = countedProducts.length ? countedProducts : await onDevice.read();
    void askForOthers(await openCount(key, kept));
  },

  /**
   * Asks the service for what others have counted by now. Gives whether the earlier count is known.
   *
   * @param timeoutSeconds seconds to wait for the earlier count, if it isn't known yet
   */
  complete: async (timeoutSeconds?: number): Promise<boolean> =>
    !open || askForOthers(open, timeoutSeconds),

  /** Takes what others have counted as unknown until the service tells it again. */
  doubt(): void {
    if (open) open.isRestored = false;
  },

  /** Gives the record as it stands in the list. */
  record(counted: CountedItem): CountedItem {
    if (!open) return counted;
    const record = laterThanRemoved(open, counted);
    keepOnDevice(unsentCounts.record(open.key, record));
    changeHere(open, [record]);
    return record;
  },

  remove(records: CountedItem[]): void {
    if (!open) return;
    const removed = records.map((it) => ({ sku: skuOf(it), at: it.timeAddedList ?? '' }));
    keepOnDevice(unsentCounts.remove(open.key, removed));
    changeHere(open, removed);
  },

  /**
   * Leaves the open count. Changes that the service lacks are still sent, or found by the next `restore`. Gives whether
   * the list could be taken off the device.
   */
  close(): Promise<boolean> {
    open = undefined;
    clearTimeout(copying);
    copying = undefined;
    state.set({ countedProducts: [], earlier: 'known' });
    return keepOnDevice(onDevice.write([]));
  },

  /**
   * Wipes the count of an invoice for every phone. It waits for the call that is under way, but not for exchanges that
   * wait in line: they run only if the wiping fails.
   */
  async clear(key: string): Promise<IHttpResult> {
    wiping.add(key);
    const result = await inQueue(key, () => storedCount.wipe(key));
    wiping.delete(key);
    const count = counts.get(key);
    if (isGone(result)) await forget(key);
    else if (count) void bringUpToDate(count);
    return result;
  },

  /** Drops the count of an invoice that is decided. */
  async end(key: string): Promise<void> {
    if (open?.key === key) void receiptList.close();
    state.set({ ended: key });
    await forget(key);
    await receiptList.clear(key);
  },
};
