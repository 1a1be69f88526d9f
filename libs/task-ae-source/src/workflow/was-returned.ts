import type { ITask } from '@mobile/ondra-br-common-components';

/** Whether anybody has ever asked for a new count. */
export const wasReturned = ({ history }: Pick<ITask, 'history'>): boolean =>
  (history ?? []).some(({ type_action }) => type_action === 'RETURNED');
