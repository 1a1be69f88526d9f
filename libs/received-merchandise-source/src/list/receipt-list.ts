import { createState, within } from '@mobile/feature-kit';
import type { IHttpResult } from '@mobile/ondra-br-common-components';
import { inTurn, jsonKey } from '@mobile/platform';
import { type CountedItem, skuOf } from '../count/counted-item';
import { keepOnDevice } from './keep-on-device';
import { latestRecords, type Removal, timeOf } from './latest-records';
import { isGone, storedCount } from './stored-count';
import { unsentCounts } from './unsent-counts';

/** A product was counted or removed on this phone. */
interface Change {
  to: CountedItem | Removal;
  /** When the service took it. */
  sentAt?: number;
  /** The service still had it once whoever wrote at the same moment was done. */
  isSettled?: boolean;
}

interface OpenCount {
  key: string;
  /** Newest first: of each product the latest count, whoever made it. */
  counted: CountedItem[];
  /** Of each product the last one. */
  own: Change[];
  /** What the service has stored is in the list. */
  isRestored: boolean;
  /** Waits for the exchange under way, and then takes along all that has changed by then. */
  nextExchange?: Promise<boolean>;
  /** Seconds until the service is asked again. */
  pause: number;
  asking?: ReturnType<typeof setTimeout>;
}

/** Whether the list holds what was counted earlier and elsewhere. */
type Earlier = 'coming' | 'known' | 'unknown';

const onDevice = jsonKey<CountedItem[]>('@RMCountedProds', [], { of: 'store' });
const state = createState({
  countedProducts: [] as CountedItem[],
  earlier: 'known' as Earlier,
  /** The invoice that was decided last, until it is opened again. */
  ended: '',
});
let open: OpenCount | undefined;
/** By their keys. What was changed in them goes out after the user has left, too. */
const counts = new Map<string, OpenCount>();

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

const timesOf = (list: CountedItem[]) =>
  new Map(list.map((it) => [skuOf(it), timeOf(it.timeAddedList)]));

const isRemoval = (it: CountedItem | Removal): it is Removal => 'at' in it;
const isRecord = (it: CountedItem | Removal): it is CountedItem => !isRemoval(it);

/**
 * Takes in what others have counted. What their list lacks stays: they write it as a whole, and may not have known of it.
 */
function merge(count: OpenCount, others: CountedItem[]): void {
  const { counted } = count;
  const own = count.own.map(({ to }) => to);
  const merged = latestRecords(
    [...own.filter(isRecord), ...counted, ...others],
    own.filter(isRemoval),
  );
  const isNews = merged.length !== counted.length || merged.some((it) => !counted.includes(it));
  if (isNews) change(count, merged);
}

/** One call at a time for each count, so that an older list never arrives after a newer one. */
const inQueue = <Result>(key: string, job: () => Promise<Result>) => inTurn(`count ${key}`, job);

/** The counts that are being wiped: an exchange is of use only if that fails. */
const wiping = new Set<string>();

/** Seconds until the service is first asked again. By then whoever wrote at the same moment is done. */
const PAUSE = 10;
/** Each further pause is longer: a service may refuse for hours, and two phones undo each other's change time and again. */
const LONGER = 1.1;

/**
 * Takes in what others have counted, and brings the own changes to the service where it lacks them; gives whether that
 * worked.
 */
async function exchange(count: OpenCount): Promise<boolean> {
  if (wiping.has(count.key)) return false;
  const stored = await storedCount.read(count.key);
  if (!stored) return false;
  merge(count, stored);
  count.isRestored = true;
  if (count === open) state.set({ earlier: 'known' });

  const { own, counted } = count;
  const [before, after] = [timesOf(stored), timesOf(counted)];
  const isThere = ({ to }: Change) => before.get(skuOf(to)) === after.get(skuOf(to));
  const unsent = own.filter(({ sentAt }) => !sentAt);
  // A count that is gone as a whole was wiped, lost, or is just being written anew: it comes back with the next change.
  const missing = (stored.length ? own : unsent).filter((it) => !isThere(it));
  if (missing.length > 0) {
    if (wiping.has(count.key)) return false;
    if (!(await storedCount.replace(count.key, counted, stored.length === 0))) return false;
  }
  const now = Date.now();
  for (const it of own) it.isSettled = it.sentAt !== undefined && now - it.sentAt >= PAUSE * 1000;
  for (const it of [...missing, ...unsent]) Object.assign(it, { sentAt: now, isSettled: false });
  // Until the list is on the device, a restart finds its newest records among those unsent.
  if (unsent.length && (await keepOnDevice(copyNow()))) {
    await unsentCounts.confirm(count.key, counted);
  }
  return true;
}

/** Who has counted the last product changes nothing more, and a colleague may finish the invoice without it. */
function askAgain(count: OpenCount): void {
  clearTimeout(count.asking);
  if (count.own.every(({ isSettled }) => isSettled)) return;
  count.asking = setTimeout(() => bringUpToDate(count), count.pause * 1000);
  count.pause *= LONGER;
}

function bringUpToDate(count: OpenCount): Promise<boolean> {
  count.nextExchange ??= inQueue(count.key, () => {
    count.nextExchange = undefined;
    return exchange(count).finally(() => askAgain(count));
  });
  return count.nextExchange;
}

/** Seconds for what was counted earlier. It may come later: the user can count meanwhile. */
const PATIENCE = 5;

/**
 * Gives whether the list holds what was counted earlier and elsewhere. What others have counted since is worth no longer
 * wait.
 */
async function askForOthers(count: OpenCount, patience = PATIENCE): Promise<boolean> {
  const seconds = count.isRestored ? PATIENCE : patience;
  await within(seconds, bringUpToDate(count)).catch(() => undefined);
  if (count === open && !count.isRestored) state.set({ earlier: 'unknown' });
  return count.isRestored;
}

/** Of each product the last change alone counts. */
function followed(earlier: Change[], later: Change[]): Change[] {
  const skus = new Set(later.map(({ to }) => skuOf(to)));
  return [...earlier.filter(({ to }) => !skus.has(skuOf(to))), ...later];
}

function changeHere(count: OpenCount, changes: Change['to'][]): void {
  count.own = followed(
    count.own,
    changes.map((to) => ({ to })),
  );
  count.pause = PAUSE;
  merge(count, count.counted);
  void bringUpToDate(count);
}

/** Whatever was changed here of the count is of no use any more. */
function forget(key: string): Promise<unknown> {
  const count = counts.get(key);
  if (count) count.own = [];
  return unsentCounts.drop(key);
}

/** Settles once the list holds what the device knows. */
async function openCount(key: string, kept: CountedItem[] = []): Promise<OpenCount> {
  // An exchange of the last visit may still be under way: it goes on with what is changed from here on.
  const count = counts.get(key) ?? { key, counted: [], own: [], isRestored: false, pause: PAUSE };
  counts.set(key, count);
  count.own = count.own.filter(({ isSettled }) => !isSettled);
  count.isRestored = false;
  count.pause = PAUSE;
  open = count;
  state.set({ earlier: 'coming', ended: '' });
  change(count, kept);
  const { counted, removed } = await unsentCounts.of(key);
  const unsent = [...removed, ...counted].map((to) => ({ to }));
  count.own = followed(unsent, count.own);
  merge(count, count.counted);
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
  restore: async (key: string): Promise<boolean> => askForOthers(await openCount(key)),

  /**
   * Goes on with the count on which the user was, also in an app that was started again meanwhile. Settles once the
   * list holds what the device knows.
   */
  async resume(key: string): Promise<void> {
    const { countedProducts } = state.get();
    const kept = countedProducts.length ? countedProducts : await onDevice.read();
    void askForOthers(await openCount(key, kept));
  },

  /** Takes in what others have counted, before as well as meanwhile. Gives whether what was counted before is known. */
  complete: async (patience?: number): Promise<boolean> => !open || askForOthers(open, patience),

  record(record: CountedItem): void {
    if (!open) return;
    keepOnDevice(unsentCounts.record(open.key, record));
    changeHere(open, [record]);
  },

  remove(records: CountedItem[]): void {
    if (!open) return;
    const removed = records.map((it) => ({ sku: skuOf(it), at: it.timeAddedList ?? '' }));
    keepOnDevice(unsentCounts.remove(open.key, removed));
    changeHere(open, removed);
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
    wiping.add(key);
    const result = await inQueue(key, () => storedCount.wipe(key));
    wiping.delete(key);
    const count = counts.get(key);
    if (isGone(result)) await forget(key);
    else if (count) void bringUpToDate(count);
    return result;
  },

  /** The invoice is decided: nobody needs its count any more. */
  async end(key: string): Promise<void> {
    if (open?.key === key) void receiptList.close();
    state.set({ ended: key });
    await forget(key);
    await receiptList.clear(key);
  },
};
