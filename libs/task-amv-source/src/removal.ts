import { OWN_MOTIVE } from '@mobile/task-kind';
import type { IExpiredGoods } from './expired-goods';

/** What the user has answered. Lies on the device until the alert is closed. */
export interface Removal {
  wasRemoved?: boolean;
  quantity: number;
  justification: string;
  asksRestocking: boolean;
}

/**
 * How far the removed goods are written off in the ERP. `created`: the whole quantity is. `unknown`: a goods movement
 * got no answer, and the ERP may have it. Undefined: no goods movement was sent, or a part of the quantity is left.
 */
export type MovementStatus = 'created' | 'unknown' | undefined;

export const UNANSWERED: Removal = { quantity: 0, justification: '', asksRestocking: false };

/** In characters. */
export const MIN_REASON_LENGTH = 4;

/**
 * The answer after a tap on "Sim" or "Não". A second tap on the same button takes it back. A yes begins with the
 * quantity that the ERP has written off, and taking the yes back leaves the quantity as it is. A no sets it to 0.
 */
export function toggleAnswer(
  removal: Removal,
  { isYes, writtenOff }: { isYes: boolean; writtenOff: number },
): Removal {
  const isTakenBack = removal.wasRemoved === isYes;
  const removedQuantity = isTakenBack ? removal.quantity : writtenOff;
  return {
    ...removal,
    wasRemoved: isTakenBack ? undefined : isYes,
    quantity: isYes ? removedQuantity : 0,
  };
}

/**
 * Whether the alert can be closed. It can't tell less than the ERP has written off, and more only if a movement got no
 * answer: else `movement` is undefined while a part is left. A goods movement isn't required.
 */
export function isComplete(
  removal: Removal,
  { writtenOff, movement }: { writtenOff: number; movement: MovementStatus },
): boolean {
  const { wasRemoved, quantity, justification } = removal;
  if (writtenOff > 0)
    return wasRemoved === true && quantity >= writtenOff && movement !== undefined;
  return wasRemoved === true
    ? quantity > 0
    : wasRemoved === false && justification.length >= MIN_REASON_LENGTH;
}

export const withRemoval = (
  task: IExpiredGoods,
  removal: Removal,
  writtenOff: number,
): IExpiredGoods => ({
  ...task,
  product_was_gondola: removal.wasRemoved,
  reason: removal.wasRemoved ? undefined : OWN_MOTIVE,
  justification: removal.wasRemoved ? undefined : removal.justification,
  create_qid: writtenOff > 0, // notes the goods movement that the ERP has
  create_rg_task: removal.asksRestocking,
  qtdy_removed: removal.quantity,
});
