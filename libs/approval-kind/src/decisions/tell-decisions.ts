import { type NoticeOptions, notify, tellBatch } from '@mobile/feature-kit';
import type { ApprovalAction, Decisions } from '../approvals/create-approvals';
import type { ApprovalKindSettings } from '../kind/approval-kind-settings';
import { labelOf } from '../rules/name-of';
import { ACTIONS } from './actions';

export const SETTLED = 'Este documento já foi decidido';
/** After a try of which nobody has said what became of it: the service goes on being asked. */
export const MAY_BE_DECIDED = 'A decisão pode ter sido registrada: a lista se corrige sozinha.';

/** Seconds. */
const SHORTEST_NOTICE = 5;
const READING_TIME = 3;

/** In one notice: of several, only the last ones would stay to be read. */
function tellReasons(reasons: (string | undefined | false)[], options: NoticeOptions): void {
  const sentences = reasons.filter(Boolean);
  if (!sentences.length) return;
  const duration = Math.max(SHORTEST_NOTICE, sentences.length * READING_TIME);
  notify('warning', sentences.join('\n'), { ...options, duration });
}

/** By name: the user may be busy with another one. */
const settledText = <Approval extends object>(
  settings: ApprovalKindSettings<Approval>,
  approval: Approval,
) => `${SETTLED}: ${labelOf(settings, approval)}`;

/** Says of documents that could not be decided that somebody else had been first. */
export function tellSettled<Approval extends object>(
  settings: ApprovalKindSettings<Approval>,
  settled: Approval[],
  options: NoticeOptions,
): void {
  tellReasons(
    settled.map((it) => settledText(settings, it)),
    options,
  );
}

/** Says what became of several decisions that were taken at once. */
export function tellDecisions<Approval extends object>(
  settings: ApprovalKindSettings<Approval>,
  action: ApprovalAction,
  { done, failed, settled, unclear, refusals }: Decisions<Approval>,
  options: NoticeOptions,
): void {
  const { failure, tellsEachRefusal, refusalText } = settings;
  const reasons = failed.map((approval) => {
    const refusal = refusals.get(approval);
    return tellsEachRefusal && refusal && refusalText?.(refusal, approval);
  });
  const isAlone = done.length + failed.length + settled.length === 1;
  const decided = settled.map((it) => (isAlone ? SETTLED : settledText(settings, it)));
  tellReasons([...reasons, ...decided], options);
  if (settled.length > 0 && done.length + failed.length === 0) return;
  const { success, warning } = ACTIONS[action].many;
  const texts = unclear.length
    ? { some: `${warning} ${MAY_BE_DECIDED}`, none: `${failure}. ${MAY_BE_DECIDED}` }
    : { some: warning, none: failure };
  const duration = unclear.length ? 3 * READING_TIME : undefined;
  tellBatch({ done, failed }, { all: success, ...texts }, { ...options, duration });
}
