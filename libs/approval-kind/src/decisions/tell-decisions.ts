import { type NoticeOptions, notify, tellBatch } from '@mobile/feature-kit';
import type { ApprovalAction, Decisions } from '../approvals/create-approvals';
import type { ApprovalKindSettings } from '../kind/approval-kind-settings';
import { labelOf } from '../rules/name-of';
import { ACTIONS } from './actions';

export const DECIDED_BEFORE = 'Este documento já foi decidido';
/** Said when nobody can tell yet what became of a decision. The app goes on asking the service. */
export const MAY_BE_DECIDED = 'A decisão pode ter sido registrada: a lista se corrige sozinha.';

/** Seconds that a notice stays at least, and seconds for reading one sentence. */
const SHORTEST_NOTICE = 5;
const READING_TIME = 3;

/** Says all reasons in one notice. Of several notices, only the last ones would stay long enough to be read. */
function tellReasons(reasons: (string | undefined | false)[], options: NoticeOptions): void {
  const sentences = reasons.filter(Boolean);
  if (!sentences.length) return;
  const duration = Math.max(SHORTEST_NOTICE, sentences.length * READING_TIME);
  notify('warning', sentences.join('\n'), { ...options, duration });
}

/** Names the document: the user may be busy with another one by now. */
const textOfDecidedBefore = <Approval extends object>(
  settings: ApprovalKindSettings<Approval>,
  approval: Approval,
) => `${DECIDED_BEFORE}: ${labelOf(settings, approval)}`;

/** Tells the user which documents had been decided before they tried. */
export function tellDecidedBefore<Approval extends object>(
  settings: ApprovalKindSettings<Approval>,
  decidedBefore: Approval[],
  options: NoticeOptions,
): void {
  tellReasons(
    decidedBefore.map((it) => textOfDecidedBefore(settings, it)),
    options,
  );
}

/** Says what became of several decisions that were taken at once. */
export function tellDecisions<Approval extends object>(
  settings: ApprovalKindSettings<Approval>,
  action: ApprovalAction,
  { done, failed, decidedBefore, unclear, refusals }: Decisions<Approval>,
  options: NoticeOptions,
): void {
  const { failure, tellsEachRefusal, refusalText } = settings;
  const reasons = failed.map((approval) => {
    const refusal = refusals.get(approval);
    return tellsEachRefusal && refusal && refusalText?.(refusal, approval);
  });
  const isAlone = done.length + failed.length + decidedBefore.length === 1;
  const decided = decidedBefore.map((it) =>
    isAlone ? DECIDED_BEFORE : textOfDecidedBefore(settings, it),
  );
  tellReasons([...reasons, ...decided], options);
  // When all documents had been decided before, the notice from `tellReasons` has said everything.
  if (decidedBefore.length > 0 && done.length + failed.length === 0) return;
  const { success, warning } = ACTIONS[action].many;
  const texts = unclear.length
    ? { some: `${warning} ${MAY_BE_DECIDED}`, none: `${failure}. ${MAY_BE_DECIDED}` }
    : { some: warning, none: failure };
  // `MAY_BE_DECIDED` is long, and takes the time of two sentences.
  const duration = unclear.length ? 3 * READING_TIME : undefined;
  tellBatch({ done, failed }, { all: success, ...texts }, { ...options, duration });
}
