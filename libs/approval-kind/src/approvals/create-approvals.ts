import { onLogout, runBatch, within, write } from '@mobile/feature-kit';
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

/** One kind of approvals without its screens: what waits for the user, and how it is decided. */
export function createApprovals<Approval extends object>(settings: ApprovalsSettings<Approval>) {
  const { name, cacheKey, numberOf, fetchPending } = settings;
  const cache = createApprovalCache<Approval>(cacheKey);
  onLogout(cache.clear);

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
   * What was decided leaves the device; the rest stays. After a failure the service is asked once what still waits: a
   * slow answer corrects the list when it comes.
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
    const look = userAD && action !== 'discard' ? takeOutSettled(failed, userAD, store) : undefined;
    const settling = look ?? Promise.resolve<Approval[]>([]);
    const isUnclear = failed.some((it) => (refusals.get(it)?.status ?? NO_ANSWER) >= 500);
    const patience = isUnclear ? PATIENCE.unclear : PATIENCE.refused;
    const settled = await within(patience, settling).catch(() => undefined);
    return {
      done,
      settled: settled ?? [],
      failed: failed.filter((it) => !settled?.includes(it)),
      refusals,
      settledLater: settled ? undefined : settling,
    };
  }

  /** Gives those that the service no longer holds; none where it can't be asked. */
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
      const settled = waiting ? findSettled(asked, { known, waiting, numberOf }) : [];
      takeOut(settled);
      return settled;
    } catch (error) {
      console.error((error as Error).message);
      return [];
    } finally {
      leave();
    }
  }

  return { name, cache, decide, report };
}

export type Approvals<Approval extends object> = ReturnType<typeof createApprovals<Approval>>;
