import { runBatch, TooLate, within, write } from '@mobile/feature-kit';
import { GoogleAnalytics, sleep } from '@mobile/ondra-br-common-components';
import { type HttpAnswer, type IHttpResult, type InsideWrite, NO_ANSWER } from '@mobile/platform';
import { createApprovalCache, readList } from './approval-cache';
import { onDecided } from './decided';
import { type DecisionAnswer, readDecisionAnswer } from './decision-answer';
import { findDecidedBefore } from './find-decided-before';
import { genMD5 } from './identity';

/** What can be decided. A discard only hides the approval on this device: no service hears of it. */
export type ApprovalAction = 'approve' | 'reject' | 'giveback' | 'discard';

interface ApprovalsSettings<Approval> {
  /** The service's name of the kind, such as "fb60". It stands in the names of usage events. */
  name: string;
  /** The key under which the device keeps the list. */
  cacheKey: string;
  /** The document's number, which stays the same when the rest of its record changes. */
  numberOf(approval: Approval): unknown;
  sendDecision(
    this: InsideWrite,
    userAd: string,
    action: ApprovalAction,
    approval: Approval,
  ): Promise<HttpAnswer | IHttpResult>;
  /**
   * Asks the service for its list. Raises when no answer comes.
   * @param store only for a kind whose service lists one store alone
   */
  fetchPending(userAd: string, store?: string): Promise<unknown>;
}

/** What became of one decision on one or several approvals. Each of them is in `done`, `decidedBefore` or `failed`. */
export interface Decisions<Approval> {
  done: Approval[];
  /** Somebody else was first, or an earlier call was heard though its answer got lost. */
  decidedBefore: Approval[];
  /** The decision was refused or never sent: these still wait. */
  failed: Approval[];
  /** Those of the failed that may have been decided all the same: nobody can tell yet. */
  unclear: Approval[];
  refusals: ReadonlyMap<Approval, DecisionAnswer>;
  /** Where the service is slow to tell: gives those of the failed that turn out to have been decided before. */
  foundLater?: Promise<Approval[]>;
}

/** Milliseconds that a discard takes. */
const DISCARD_TIME = 400;
/** Seconds until the question what became of the decisions is given up. */
const LOOK_TIME = 60;
/**
 * Seconds that the user waits for the answer to that question. After a refusal they want to read why, at once. After a
 * silence, or a failure of the service itself, nothing else tells what became of the decision.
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
   * Takes one decision on all of these approvals:
   * 1. Each is sent to the service by itself. A discard only hides them on this device.
   * 2. What was decided leaves the kept list.
   * 3. If any has failed, the service is asked for its list: what is missing there had been decided before.
   */
  async function decide(
    approvals: Approval[],
    action: ApprovalAction,
    userAD?: string,
  ): Promise<Decisions<Approval>> {
    const store = await cache.store();
    const { done, failed, refusals } = await sendAll(approvals, action, userAD);
    takeOut(done);
    if (!userAD || action === 'discard' || !failed.length) {
      return { done, decidedBefore: [], failed, unclear: [], refusals };
    }
    return { done, refusals, ...(await lookIntoFailed(failed, refusals, userAD, store)) };
  }

  async function sendAll(approvals: Approval[], action: ApprovalAction, userAD?: string) {
    const refusals = new Map<Approval, DecisionAnswer>();
    /** Set by the first discarded approval. All others are hidden together with it. */
    let hiding: ReturnType<typeof hide> | undefined;
    async function send(approval: Approval) {
      if (!userAD) throw new Error('User AD not found');
      if (action === 'discard') {
        hiding ??= hide(approvals);
        return hiding;
      }
      // For `isOvertaken` and `find`, `write` takes either a check or the reason why none is needed.
      return write({
        isOvertaken: { because: 'The service refuses what was decided before' },
        find: { because: 'After the last decision, one question finds out about all that failed' },
        send: (to) => to(settings).sendDecision(userAD, action, approval),
      });
    }
    async function decideOne(approval: Approval) {
      const answer = await readDecisionAnswer(send(approval));
      if (answer.status >= 400) refusals.set(approval, answer);
      else report(action);
      return answer;
    }
    const { done, failed } = await runBatch(approvals, decideOne, {
      order: 'together',
      keyOf: genMD5,
    });
    return { done, failed, refusals };
  }

  /** Sorts out the failed ones as far as the service tells while the user waits. The rest comes as `foundLater`. */
  async function lookIntoFailed(
    failed: Approval[],
    refusals: Decisions<Approval>['refusals'],
    userAD: string,
    store?: string,
  ) {
    /** Whether the service may have taken the decision, though its answer had a status of `lowest` or more. */
    const mayBeTaken = (approval: Approval, lowest: number) => {
      const { status = 0, isUnsent } = refusals.get(approval) ?? {};
      return status >= lowest && !isUnsent;
    };
    const hasBroken = failed.some((it) => mayBeTaken(it, 500));
    const look = takeOutDecidedBefore(failed, userAD, store);
    const patience = hasBroken ? PATIENCE.unclear : PATIENCE.refused;
    let isSlow = false;
    const decidedBefore = await within(patience, look).catch((error) => {
      isSlow = error instanceof TooLate;
      return undefined;
    });
    const left = failed.filter((it) => !decidedBefore?.includes(it));
    // If the service still lists a document, a failure of the service means that the decision wasn't taken. But after a
    // silence (`NO_ANSWER`), the decision may still be on its way.
    const unclear = left.filter((it) => mayBeTaken(it, decidedBefore ? NO_ANSWER : 500));
    const lookLater = () => lookAgain(unclear, userAD, store);
    return {
      decidedBefore: decidedBefore ?? [],
      failed: left,
      unclear,
      foundLater: isSlow ? look.catch(lookLater) : unclear.length ? lookLater() : undefined,
    };
  }

  /**
   * Asks until the service tells what became of these. Stops when the device no longer lists any of them: they were
   * decided since, or the user has signed out.
   */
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
    return takeOutDecidedBefore(left, userAD, store).catch(() =>
      lookAgain(left, userAD, store, 2 * pause),
    );
  }

  /** Takes those that the service no longer lists out of the kept list, and gives them. Raises when no list comes. */
  async function takeOutDecidedBefore(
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
      // The user may have tried again meanwhile, with success: they know that it was their own decision.
      const asked = failed.filter((it) => !decidedSince.has(genMD5(it)));
      if (!waiting) throw new Error('No list has come');
      const decidedBefore = findDecidedBefore(asked, { known, waiting, numberOf });
      takeOut(decidedBefore);
      return decidedBefore;
    } finally {
      leave();
    }
  }

  return { name, cache, decide, report };
}

export type Approvals<Approval extends object> = ReturnType<typeof createApprovals<Approval>>;
