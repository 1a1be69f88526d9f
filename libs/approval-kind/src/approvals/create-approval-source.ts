import { runBatch, withTimeout, writeOnce } from '@mobile/feature-kit';
import { GoogleAnalytics, sleep } from '@mobile/ondra-br-common-components';
import type { HttpAnswer, IHttpResult, WritePermit } from '@mobile/platform';
import { createApprovalCache, readList } from './approval-cache';
import { type DecisionAnswer, readDecisionAnswer } from './decision-answer';
import { findDecidedBefore } from './find-decided-before';
import { genMD5 } from './gen-md5';

/**
 * What can be decided. A `giveback` returns the document, where a `reject` refuses it. A `discard` only hides it on
 * this device: no service hears of it.
 */
export type ApprovalAction = 'approve' | 'reject' | 'giveback' | 'discard';

interface ApprovalSourceSettings<Approval> {
  /** The service's name of the kind, such as "fb60", for the names of usage events. */
  name: string;
  /** The ERP's documents have another page than the orders at its gateway. */
  listPage: 'DocumentList' | 'OrderList';
  cacheKey: string;
  /** The document's number, which stays the same when the rest of its record changes. */
  numberOf(approval: Approval): unknown;
  sendDecision(
    this: WritePermit,
    userAd: string,
    action: ApprovalAction,
    approval: Approval,
  ): Promise<HttpAnswer | IHttpResult>;
  /**
   * Asks the service for its list. Throws when no answer comes.
   * @param store only for a kind whose service lists one store alone
   */
  fetchPending(userAd: string, store?: string): Promise<unknown>;
}

/** What became of a decision on one or several approvals. Each is in `done`, `decidedBefore` or `failed`. */
export interface Decisions<Approval> {
  done: Approval[];
  /** Somebody else was first, or the service has taken the decision though its answer got lost. */
  decidedBefore: Approval[];
  /** These stay in the list. */
  failed: Approval[];
  /** Why a call failed, such as a refusal or no answer. Has the approvals in `decidedBefore`, too. */
  failures: ReadonlyMap<Approval, DecisionAnswer>;
}

/** A discard calls no service: without a delay, its loading overlay would only flicker. */
const DISCARD_DELAY_MS = 400;
/** How long the user waits to hear what became of a decision without an answer. */
const FIND_TIMEOUT_SECONDS = 10;

/** One kind of approvals without its screens: what waits for the user, and how it is decided. */
export function createApprovalSource<Approval extends object>(
  settings: ApprovalSourceSettings<Approval>,
) {
  const { name, listPage, cacheKey, numberOf, fetchPending } = settings;
  const cache = createApprovalCache<Approval>(cacheKey);
  /** `genMD5` of the approvals that the service may have decided without telling. */
  const unclearIds = new Set<string>();

  function logEvent(step: ApprovalAction | 'list' | 'detail' | 'open_file'): void {
    void GoogleAnalytics.setLogEvent(`APPROVAL_${name}_${step}`.toUpperCase(), 'CLICK', '');
  }

  /** Answers as a service does after a decision. */
  async function discardAll(approvals: Approval[]) {
    await sleep(DISCARD_DELAY_MS);
    await cache.discard(approvals);
    return { status: 200, headers: {}, data: undefined };
  }

  function removeFromCache(decided: Approval[]): void {
    if (!decided.length) return;
    cache.remove(decided).catch(({ message }: Error) => console.error(message));
  }

  /**
   * Takes one decision on all of these approvals:
   * 1. Each is sent to the service by itself. A discard only hides them on this device.
   * 2. What was decided leaves the kept list.
   * 3. If the service gave no clear answer, it is asked for its list once: what is missing there has been decided. A
   *    refusal is clear, unless it follows a try without a clear answer: it may be due to that one.
   */
  async function decide(
    approvals: Approval[],
    action: ApprovalAction,
    userAD?: string,
  ): Promise<Decisions<Approval>> {
    // Read first: during the calls, another store's list may take the place of this one.
    const store = await cache.store();
    const { done, failed, failures } = await sendAll(approvals, action, userAD);
    removeFromCache(done);
    // Then no service was called, so nothing can be unclear.
    if (!userAD || action === 'discard') return { done, decidedBefore: [], failed, failures };
    for (const [approval, { status, isUnsent }] of failures) {
      if (status >= 500 && !isUnsent) unclearIds.add(genMD5(approval));
    }
    const unclear = failed.filter((it) => unclearIds.has(genMD5(it)));
    const decidedBefore = unclear.length ? await findDecided(unclear, userAD, store) : [];
    removeFromCache(decidedBefore);
    const undecided = failed.filter((it) => !decidedBefore.includes(it));
    return { done, decidedBefore, failed: undecided, failures };
  }

  async function sendAll(approvals: Approval[], action: ApprovalAction, userAD?: string) {
    const failures = new Map<Approval, DecisionAnswer>();
    /** The first discarded approval discards all others with it. */
    let discarding: ReturnType<typeof discardAll> | undefined;
    async function send(approval: Approval) {
      if (!userAD) throw new Error('User AD not found');
      if (action === 'discard') {
        discarding ??= discardAll(approvals);
        return discarding;
      }
      return writeOnce({ because: 'The service refuses what was decided before' }, (writeTo) =>
        writeTo(settings).sendDecision(userAD, action, approval),
      );
    }
    async function decideOne(approval: Approval) {
      const answer = await readDecisionAnswer(send(approval));
      if (answer.status >= 400) failures.set(approval, answer);
      else logEvent(action);
      return answer;
    }
    const { done, failed } = await runBatch(approvals, decideOne, {
      order: 'in parallel',
      keyOf: genMD5,
    });
    return { done, failed, failures };
  }

  /** Those that the service no longer lists. None if no list comes. */
  async function findDecided(unclear: Approval[], userAD: string, store?: string) {
    try {
      const waiting = readList<Approval>(
        await withTimeout(FIND_TIMEOUT_SECONDS, fetchPending(userAD, store)),
      );
      const cached = await cache.pendings(); // for `findDecidedBefore`
      return waiting ? findDecidedBefore(unclear, { cached, waiting, numberOf }) : [];
    } catch (error) {
      console.error((error as Error).message);
      return [];
    }
  }

  return { name, listPage, cache, decide, logEvent };
}

export type ApprovalSource<Approval extends object> = ReturnType<
  typeof createApprovalSource<Approval>
>;
