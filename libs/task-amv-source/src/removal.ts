import { OWN_MOTIVE } from '@mobile/task-kind';
import type { IExpiredGoods } from './expired-goods';

/** What the user has answered. Lies on the device until the alert is closed. */
export interface Removal {
  wasRemoved?: boolean;
  quantity: number;
  justification: string;
  asksRestocking: boolean;
}

/** What became of the goods movement. `unknown`: it got no answer, and the ERP may have written the goods off. */
export type MovementStatus = 'created' | 'unknown' | undefined;

export const UNANSWERED: Removal = { quantity: 0, justification: '', asksRestocking: false };

/** In characters. */
export const MIN_REASON_LENGTH = 4;

/**
 * The answer after a tap on "Sim" or "Não". A second tap on the same button takes it back. The quantity begins at 0
 * with each answer, and a yes that is taken back leaves it as it is.
 */
export function toggleAnswer(removal: Removal, isYes: boolean): Removal {
  const isTakenBack = removal.wasRemoved === isYes;
  return {
    ...removal,
    wasRemoved: isTakenBack ? undefined : isYes,
    quantity: isYes && isTakenBack ? removal.quantity : 0,
  };
}

/** Whether the alert can be closed. A goods movement isn't required. */
export const isComplete = ({ wasRemoved, quantity, justification }: Removal): boolean =>
  wasRemoved === true
    ? quantity > 0
    : wasRemoved === false && justification.length >= MIN_REASON_LENGTH;

export const withRemoval = (
  task: IExpiredGoods,
  removal: Removal,
  movement: MovementStatus,
): IExpiredGoods => ({
  ...task,
  product_was_gondola: removal.wasRemoved,
  reason: removal.wasRemoved ? undefined : OWN_MOTIVE,
  justification: removal.wasRemoved ? undefined : removal.justification,
  create_qid: movement === 'created', // whatever the user has answered since
  create_rg_task: removal.asksRestocking,
  qtdy_removed: removal.quantity,
});
