import { type Batch, onLogout, runBatch } from '@mobile/feature-kit';
import { GoogleAnalytics, sleep } from '@mobile/ondra-br-common-components';
import type { HttpAnswer, IHttpResult } from '@mobile/platform';
import { createApprovalCache } from './approval-cache';
import { type Answer, settle } from './settle';

/** What can be decided. A discard only hides the approval on this device: no service hears of it. */
export type ApprovalAction = 'approve' | 'reject' | 'giveback' | 'discard';

interface ApprovalsSettings<Approval> {
  /** Its records carry it as their `category`, its usage events in their names. */
  name: string;
  /** Where its records are kept on the device. */
  cacheKey: string;
  sendAction(
    userAd: string,
    action: ApprovalAction,
    approval: Approval,
  ): Promise<HttpAnswer | IHttpResult>;
}

const DISCARD_TIME = 400;

/** One kind of approvals without its screens: what waits for the user, and how it is decided. */
export function createApprovals<Approval extends object>(settings: ApprovalsSettings<Approval>) {
  const { name, cacheKey, sendAction } = settings;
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

  /** What was decided leaves the device; the rest stays, and `onRefusal` hears why as soon as that is known. */
  async function decide(
    approvals: Approval[],
    action: ApprovalAction,
    userAD: string | undefined,
    onRefusal: (refusal: Answer, approval: Approval) => void,
  ): Promise<Batch<Approval>> {
    let hiding: ReturnType<typeof hide> | undefined;
    async function send(approval: Approval) {
      if (!userAD) throw new Error('User AD not found');
      if (action !== 'discard') return sendAction(userAD, action, approval);
      hiding ??= hide(approvals);
      return hiding;
    }
    async function decideOne(approval: Approval) {
      const answer = await settle(send(approval));
      if (answer.status >= 400) onRefusal(answer, approval);
      else report(action);
      return answer;
    }
    const batch = await runBatch(approvals, decideOne, { order: 'together' });
    if (batch.done.length) {
      cache.remove(batch.done).catch(({ message }: Error) => console.error(message));
    }
    return batch;
  }

  return { name, cache, decide, report };
}

export type Approvals<Approval extends object> = ReturnType<typeof createApprovals<Approval>>;
