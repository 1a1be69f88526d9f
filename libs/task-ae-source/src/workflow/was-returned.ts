import type { ITask } from '@mobile/ondra-br-common-components';

/** A new count was asked for, by whomever and whenever. */
export const wasReturned = ({ history }: Pick<ITask, 'history'>): boolean =>
  (history ?? []).some(({ type_action }) => type_action === 'RETURNED');
