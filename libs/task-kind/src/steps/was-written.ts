import type { ITask } from '@mobile/ondra-br-common-components';

/** How a task is written: a step of its workflow, or its end. */
export type WriteMethod = 'update' | 'complete';

type Written = Partial<ITask>;

/** Whether the service's copy has what was sent. */
export const wasWritten = (kept: Written, sent: Written, call: WriteMethod): boolean =>
  call === 'complete' ? isSameEnd(kept, sent) : hasLastStep(kept, sent);

/** Compares the moment of closing and not its text, which the service rewrites. It keeps the history as it was sent. */
const isSameEnd = (kept: Written, sent: Written) =>
  kept.user_closed === sent.user_closed &&
  Date.parse(kept.date_closed ?? '') === Date.parse(sent.date_closed ?? '');

function hasLastStep({ history: kept }: Written, { history: sent }: Written): boolean {
  const last = sent?.at(-1);
  return (kept ?? []).some(
    ({ date_action, userad_action }) =>
      date_action === last?.date_action && userad_action === last?.userad_action,
  );
}
