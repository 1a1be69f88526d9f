import { type NoticeOptions, notify, notifyBatch } from '@mobile/feature-kit';
import type { ApprovalAction, Decisions } from '../approvals/create-approval-source';
import type { ApprovalKindSettings } from '../kind/approval-kind-settings';
import { labelOf } from '../rules/name-of';
import { localize } from '../texts/localize';
import { ACTIONS } from './actions';

export const DECIDED_BEFORE = localize('DECIDED_BEFORE');

const MIN_NOTICE_SECONDS = 5;
const SECONDS_PER_SENTENCE = 3;

/** One notice for all reasons: of several, only the last ones would stay long enough to be read. */
function notifyReasons(reasons: (string | undefined | false)[], options: NoticeOptions): void {
  const sentences = reasons.filter(Boolean);
  if (!sentences.length) return;
  const duration = Math.max(MIN_NOTICE_SECONDS, sentences.length * SECONDS_PER_SENTENCE);
  notify('warning', sentences.join('\n'), { ...options, duration });
}

/** Says what became of decisions that were taken at once. */
export function notifyDecisions<Approval extends object>(
  settings: ApprovalKindSettings<Approval>,
  action: ApprovalAction,
  { done, failed, decidedBefore, failures }: Decisions<Approval>,
  options: NoticeOptions,
): void {
  const { failureText, notifiesEachRefusal, refusalText } = settings;
  const reasons = failed.map((approval) => {
    const refusal = failures.get(approval);
    return notifiesEachRefusal && refusal && refusalText?.(refusal, approval);
  });
  const isAlone = done.length + failed.length + decidedBefore.length === 1;
  const decided = decidedBefore.map((it) =>
    isAlone ? DECIDED_BEFORE : `${DECIDED_BEFORE}: ${labelOf(settings, it)}`,
  );
  notifyReasons([...reasons, ...decided], options);
  // If all documents had been decided before, the notice from `notifyReasons` has said everything.
  if (decidedBefore.length > 0 && done.length + failed.length === 0) return;
  const { success, warning } = ACTIONS[action].many;
  notifyBatch({ done, failed }, { all: success, some: warning, none: failureText }, options);
}
