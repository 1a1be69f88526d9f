import { AbortedError } from '@mobile/feature-kit';
import { jsonKey } from '@mobile/platform';
import { emitDecided } from './decided';
import { genMD5 } from './gen-md5';

/** Kept on the device under each kind's key; a changed shape must still read what older versions wrote. */
export interface StoredApprovals<Approval> {
  /** Absent before the first refresh, after a failed one, and once the user has signed out. */
  PENDING?: Approval[];
  /** The id of the list's store, if the service lists one store alone. */
  STORE?: string;
  /** `genMD5` of all that was ever discarded on this device, by any user. */
  DISCARTED?: string[];
}

/** How the last refresh of a list ended. `idle`: nobody has asked for it yet. */
export type LoadStatus = 'loaded' | 'failed' | 'idle';

/** Whether a service is asked for its list. If it fails, `true` empties the kept list; 'background' leaves it alone. */
export type FetchMode = boolean | 'background';

interface Refresh {
  /** Counts up from 1. */
  number: number;
  /** `genMD5` of what was decided since the refresh began. Its answer may still list them. */
  decided: Set<string>;
  /** The user for whom the service was asked has signed out. */
  isCancelled: boolean;
}

/**
 * The kept list of one kind of approvals: what the service last said was waiting, without what was decided since or
 * discarded on this device.
 */
export function createApprovalCache<Approval extends object>(key: string) {
  // A logout takes the list with it. What was discarded stays hidden from the next user, too.
  const options = { owner: 'person', clear: () => clear(), isCachedInMemory: true } as const;
  const stored = jsonKey<StoredApprovals<Approval>>(key, {}, options);
  const runningRefreshes = new Set<Refresh>();
  /** Of the refresh that began last. */
  let lastNumber = 0;
  /** Of the newest refresh that brought a list. */
  let newestLoaded = 0;
  /** The service failed when it was last asked. */
  let hasFailed = false;

  async function pendings(): Promise<Approval[]> {
    return (await stored.read()).PENDING ?? [];
  }

  /** The kept list's store; the user may have chosen another one since. */
  async function store(): Promise<string | undefined> {
    return (await stored.read()).STORE;
  }

  /** Asks the service for its list, and gives what is kept then. An answer after a newer one is dropped. */
  async function refresh(
    fetch: () => Promise<unknown>,
    mode: Exclude<FetchMode, false> = true,
    store?: string,
  ): Promise<Approval[]> {
    const current: Refresh = { number: ++lastNumber, decided: new Set(), isCancelled: false };
    runningRefreshes.add(current);
    try {
      const answer = await fetch().then(readList<Approval>, (error: Error) => {
        // The app itself has ended the call: the service hasn't failed.
        if (error instanceof AbortedError) throw error;
        return undefined;
      });
      const { PENDING = [] } = await stored.change((kept) => {
        if (current.isCancelled || current.number < newestLoaded) return kept;
        hasFailed = !answer;
        if (mode === 'background' && !answer) return kept;
        if (answer) newestLoaded = current.number;
        const { DISCARTED = [] } = kept;
        const hidden = new Set([...current.decided, ...DISCARTED]);
        // After a failure no list is kept: an empty one would say that nothing waits.
        return { ...kept, PENDING: without(hidden, answer), STORE: store, DISCARTED };
      });
      return PENDING;
    } finally {
      runningRefreshes.delete(current);
    }
  }

  /** Takes decided approvals out of the list, with all equal records. */
  async function remove(decided: Approval[]): Promise<void> {
    const ids = new Set(decided.map(genMD5));
    for (const refresh of runningRefreshes) for (const id of ids) refresh.decided.add(id);
    const change = stored.change((kept) => ({ ...kept, PENDING: without(ids, kept.PENDING) }));
    emitDecided(ids); // who reads the list from now on waits for the change
    await change;
  }

  /** The user's "Descartar": hides approvals on this device for good, though the service goes on listing them. */
  async function discard(discarded: Approval[]): Promise<void> {
    const ids = new Set(discarded.map(genMD5));
    await stored.change((kept) => ({
      ...kept,
      PENDING: without(ids, kept.PENDING),
      DISCARTED: [...new Set([...(kept.DISCARTED ?? []), ...ids])],
    }));
  }

  /** Forgets the list, and drops answers still to come. Only other apps read the `true`. */
  async function clear(): Promise<true> {
    for (const refresh of runningRefreshes) refresh.isCancelled = true;
    await stored.change(({ PENDING: _, ...others }) => others);
    hasFailed = false;
    return true;
  }

  /** Whether an empty list means that nothing waits. */
  async function getLoadStatus(): Promise<LoadStatus> {
    if (hasFailed) return 'failed';
    return (await stored.read()).PENDING ? 'loaded' : 'idle';
  }

  return { pendings, store, refresh, remove, discard, clear, getLoadStatus };
}

const without = <Approval extends object>(ids: Set<string>, approvals?: Approval[]) =>
  // Hashing a long list takes time, and mostly there is nothing to leave out.
  ids.size ? approvals?.filter((it) => !ids.has(genMD5(it))) : approvals;

/** An empty answer is an empty list; undefined for anything else that is no list. */
export function readList<Approval extends object>(answer: unknown): Approval[] | undefined {
  if (Array.isArray(answer)) return answer.filter((it) => typeof it === 'object' && it !== null);
  return answer ? undefined : [];
}
