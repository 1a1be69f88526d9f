import { GivenUp } from '@mobile/feature-kit';
import { jsonKey } from '@mobile/platform';
import { tellDecided } from './decided';
import { failedRefreshes } from './failed-refreshes';
import { genMD5 } from './identity';

/** Kept on the device under each kind's key; a changed shape must still read what older versions wrote. */
export interface StoredApprovals<Approval> {
  /** Absent before the first refresh, and once the user has signed out. */
  PENDING?: Approval[];
  /** The id of the store in which those wait, for a service that lists one store alone. */
  STORE?: string;
  /** Identities of what was discarded on this device, by whomever. */
  DISCARTED?: string[];
}

/** What the device knows of a list: the service's word, only that it could not be had, or nothing yet. */
export type Standing = 'loaded' | 'failed' | 'unasked';

/** Whether a service is asked for its list. Asked quietly, one that can't be had leaves the former as it was. */
export type Asking = boolean | 'quietly';

interface Refresh {
  place: number;
  /** What was decided since it began: its answer may still hold it. */
  decided: Set<string>;
  /** The user it was for has signed out. */
  isVoid: boolean;
}

/** What waits for the user's decision, as last heard from the service and less what was decided since. */
export function createApprovalCache<Approval extends object>(key: string) {
  // What was discarded stays so for everybody.
  const options = { of: 'person', forget: () => clear(), inMemory: true } as const;
  const stored = jsonKey<StoredApprovals<Approval>>(key, {}, options);
  const underWay = new Set<Refresh>();
  let begun = 0;
  /** The newest refresh that brought a list. */
  let newest = 0;
  const listeners = new Set<() => void>();

  async function pendings(): Promise<Approval[]> {
    return (await stored.read()).PENDING ?? [];
  }

  /** The store that they were asked for, whichever is chosen by now. */
  async function store(): Promise<string | undefined> {
    return (await stored.read()).STORE;
  }

  /** Gives the list as it is kept then. A failure empties it, unless the service was asked quietly. */
  async function refresh(
    fetch: () => Promise<unknown>,
    asking: Asking = true,
    store?: string,
  ): Promise<Approval[]> {
    const own: Refresh = { place: ++begun, decided: new Set(), isVoid: false };
    underWay.add(own);
    try {
      const answer = await fetch().then(readList<Approval>, (error: Error) => {
        if (error instanceof GivenUp) throw error;
        return undefined;
      });
      const isLate = () => own.isVoid || own.place < newest;
      if (!isLate()) await failedRefreshes.note(key, answer === undefined);
      let isRenewed = false;
      const { PENDING = [] } = await stored.change((now) => {
        if (isLate() || (asking === 'quietly' && !answer)) return now;
        if (answer) newest = own.place;
        isRenewed = answer !== undefined;
        const { DISCARTED = [] } = now;
        const gone = new Set([...own.decided, ...DISCARTED]);
        const left = (answer ?? []).filter((it) => !gone.size || !gone.has(genMD5(it)));
        return { ...now, PENDING: left, STORE: store, DISCARTED };
      });
      if (isRenewed) for (const listener of [...listeners]) listener();
      return PENDING;
    } finally {
      underWay.delete(own);
    }
  }

  /** Takes out what was decided, with all that says the very same. */
  async function remove(decided: Approval[]): Promise<void> {
    const gone = new Set(decided.map(genMD5));
    for (const refresh of underWay) for (const id of gone) refresh.decided.add(id);
    const change = stored.change((now) => ({ ...now, PENDING: without(gone, now.PENDING) }));
    tellDecided(gone);
    await change;
  }

  /** Also keeps it out of what the service will still send. */
  async function discard(discarded: Approval[]): Promise<void> {
    const gone = new Set(discarded.map(genMD5));
    await stored.change((now) => ({
      ...now,
      PENDING: without(gone, now.PENDING),
      DISCARTED: [...new Set([...(now.DISCARTED ?? []), ...gone])],
    }));
  }

  async function clear(): Promise<true> {
    for (const refresh of underWay) refresh.isVoid = true;
    await stored.change(({ PENDING: _, ...now }) => now);
    await failedRefreshes.note(key, false);
    return true;
  }

  /** Whether an empty list means that nothing waits. */
  async function standing(): Promise<Standing> {
    if (await failedRefreshes.has(key)) return 'failed';
    return (await stored.read()).PENDING ? 'loaded' : 'unasked';
  }

  /** Calls back when a service has told what waits now. */
  function onRenewed(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }

  return { pendings, store, refresh, remove, discard, clear, standing, onRenewed };
}

const without = <Approval extends object>(gone: Set<string>, approvals?: Approval[]) =>
  approvals?.filter((it) => !gone.has(genMD5(it)));

/** Nothing at all means that nothing waits; nothing but a list can be read. */
export function readList<Approval extends object>(answer: unknown): Approval[] | undefined {
  if (Array.isArray(answer)) return answer.filter((it) => typeof it === 'object' && it !== null);
  return answer ? undefined : [];
}
