import { runBatch, TooLate, within, write } from '@mobile/feature-kit';
import { GoogleAnalytics, sleep } from '@mobile/ondra-br-common-components';
import { type HttpAnswer, type IHttpResult, type InsideWrite, NO_ANSWER } from '@mobile/platform';
import { createApprovalCache, readList } from './approval-cache';
import { onDecided } from './decided';
import { findSettled } from './find-settled';
import { genMD5 } from './identity';
import { type Answer, settle } from './settle';

/** What can be decided. A discard only hides the approval on this device: no service hears of it. */
export type ApprovalAction = 'approve' | 'reject' | 'giveback' | 'discard';

interface ApprovalsSettings<Approval> {
  /** Its records carry it as their `category`, its usage events in their names. */
  name: string;
  /** Where its records are kept on the device. */
  cacheKey: string;
  /** What the service knows an approval by, whatever else changes in it. */
  numberOf(approval: Approval): unknown;
  sendDecision(
    this: InsideWrite,
    userAd: string,
    action: ApprovalAction,
    approval: Approval,
  ): Promise<HttpAnswer | IHttpResult>;
  /** In the store that the list was asked for, if it was for one. Raises when there is no answer to be had. */
  fetchPending(userAd: string, store?: string): Promise<unknown>;
}

export interface Decisions<Approval> {
  done: Approval[];
  /** Decided before, by somebody else or by a call whose answer got lost. */
  settled: Approval[];
  /** What still waits: refused, or never sent. */
  failed: Approval[];
  /** Those of the failed that may have been decided all the same: nobody can tell yet. */
  unclear: Approval[];
  refusals: ReadonlyMap<Approval, Answer>;
  /** Which of the failed had been decided before, where the service is slow to tell. */
  settledLater?: Promise<Approval[]>;
}

const DISCARD_TIME = 400;
/** Seconds for a look at what became of the decisions. */
const LOOK_TIME = 60;
/**
 * Seconds that the user waits for it. Whoever was refused wants to read why; after a silence, or a failure of the service
 * itself, nothing else tells what became of the decision.
 */
const PATIENCE = { refused: 1, unclear: 10 };
/** Milliseconds until the service is asked again what became of a decision; each further time it is twice as long. */
const LOOK_AGAIN = 15_000;

/** One kind of approvals without its screens: what waits for the user, and how it is decided. */
export function createApprovals<Approval extends object>(settings: ApprovalsSettings<Approval>) {
  const { name, cacheKey, numberOf, fetchPending } = settings;
  const cache = createApprovalCache<Approval>(cacheKey);

  function report(step: ApprovalAction | 'list' | 'detail' | 'open_file'): void {
    void GoogleAnalytics.setLogEvent(`APPROVAL_${name}_${step}`.toUpperCase(), 'CLICK', '');
  }

  async function hide(approvals: Approval[]) {
    await sleep(DISCARD_TIME);
    await cache.discard(approvals);
    return { status: 200, headers: {}, data: undefined };
  }

  function takeOut(decided: Approval[]): void {
    if (!decided.length) return;
    cache.remove(decided).catch(({ message }: Error) => console.error(message));
  }

  /**
   * What was decided leaves the device; the rest stays. After a failure the service is asked what still waits, again and
   * again where only that tells what became of the decision: a late answer corrects the list when it comes.
   */
  async function decide(
    approvals: Approval[],
    action: ApprovalAction,
    userAD?: string,
  ): Promise<Decisions<Approval>> {
    const refusals = new Map<Approval, Answer>();
    const store = await cache.store();
    let hiding: ReturnType<typeof hide> | undefined;
    async function send(approval: Approval) {
      if (!userAD) throw new Error('User AD not found');
      if (action === 'discard') {
        hiding ??= hide(approvals);
        return hiding;
      }
      return write({
        isOvertaken: { because: 'The service refuses what was decided before' },
        find: { because: 'One look at what still waits tells it of all that failed' },
        send: (to) => to(settings).sendDecision(userAD, action, approval),
      });
    }
    async function decideOne(approval: Approval) {
      const answer = await settle(send(approval));
      if (answer.status >= 400) refusals.set(approval, answer);
      else report(action);
      return answer;
    }
    const { done, failed } = await runBatch(approvals, decideOne, {
      order: 'together',
      keyOf: genMD5,
    });
    takeOut(done);
    if (!userAD || action === 'discard' || !failed.length) {
      return { done, settled: [], failed, unclear: [], refusals };
    }
    const isOpen = (approval: Approval, from: number) => {
      const { status = 0, isUnsent } = refusals.get(approval) ?? {};
      return status >= from && !isUnsent;
    };
    const hasBroken = failed.some((it) => isOpen(it, 500));
    const look = takeOutSettled(failed, userAD, store);
    const patience = hasBroken ? PATIENCE.unclear : PATIENCE.refused;
    let isSlow = false;
    const settled = await within(patience, look).catch((error) => {
      isSlow = error instanceof TooLate;
      return undefined;
    });
    const left = failed.filter((it) => !settled?.includes(it));
    // After a silence the decision may still be on its way, though the list holds the document.
    const unclear = left.filter((it) => isOpen(it, settled ? NO_ANSWER : 500));
    const lookLater = () => lookAgain(unclear, userAD, store);
    return {
      done,
      settled: settled ?? [],
      failed: left,
      unclear,
      refusals,
      settledLater: isSlow ? look.catch(lookLater) : unclear.length ? lookLater() : undefined,
    };
  }

  /** Until the service tells, or nothing of it is listed any more: it was decided since, or the user has left. */
  async function lookAgain(
    unclear: Approval[],
    userAD: string,
    store?: string,
    pause = LOOK_AGAIN,
  ): Promise<Approval[]> {
    if (!unclear.length) return [];
    await sleep(pause);
    const listed = new Set((await cache.pendings()).map(genMD5));
    const left = unclear.filter((it) => listed.has(genMD5(it)));
    return takeOutSettled(left, userAD, store).catch(() =>
      lookAgain(left, userAD, store, 2 * pause),
    );
  }

  /** Gives those that the service no longer holds; raises where it can't be asked. */
  async function takeOutSettled(
    failed: Approval[],
    userAD: string,
    store?: string,
  ): Promise<Approval[]> {
    if (!failed.length) return [];
    const decidedSince = new Set<string>();
    const leave = onDecided((gone) => {
      for (const id of gone) decidedSince.add(id);
    });
    try {
      const waiting = readList<Approval>(await within(LOOK_TIME, fetchPending(userAD, store)));
      const known = await cache.pendings();
      // Whoever has tried again meanwhile, and was heard, knows.
      const asked = failed.filter((it) => !decidedSince.has(genMD5(it)));
      if (!waiting) throw new Error('No list has come');
      const settled = findSettled(asked, { known, waiting, numberOf });
      takeOut(settled);
      return settled;
    } finally {
      leave();
    }
  }

  return { name, cache, decide, report };
}

export type Approvals<Approval extends object> = ReturnType<typeof createApprovals<Approval>>;
