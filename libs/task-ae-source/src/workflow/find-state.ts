import type { IStateTag, ITask } from '@mobile/ondra-br-common-components';
import { latestEntry } from '@mobile/task-kind';
import { wasReturned } from './was-returned';

export type JudgedTask = Pick<ITask, 'state' | 'internal_status' | 'origin' | 'history'>;

/** Whether the back office has told of stock below zero, and the store still has to decide on it. */
export const isUndecidedNegativeStock = ({ origin, internal_status }: JudgedTask): boolean =>
  origin === 'RIN' && internal_status === 'AWAIT_DECISION';

/**
 * The tag that says what has become of a task. One that went back to the checker keeps "Devolvido" until it is closed.
 * A completed task without a history looks open.
 */
export function findState(task: JudgedTask): IStateTag {
  const latest = task.state === 'COMPLETED' ? latestEntry(task) : undefined;
  if (latest) {
    return latest.type_action === 'APPROVED'
      ? { text: 'Ajustado', state: 'success' }
      : { text: 'Rejeitado', state: 'error' };
  }
  if (task.state === 'CANCELED') return { text: 'Cancelado', state: 'neutral' };
  if (task.state === 'DISCARTED') return { text: 'Excluído', state: 'info-orange' };
  if (wasReturned(task)) return { text: 'Devolvido', state: 'info' };
  if (isUndecidedNegativeStock(task)) return { text: 'Estoque Negativo', state: 'info-pink' };
  return { text: 'Pendente', state: 'warning' };
}
