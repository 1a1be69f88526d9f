import type { IExpiredGoods } from './expired-goods';

/** What the user has answered so far. Lies on the device until the alert is closed. */
export interface Removal {
  wasRemoved?: boolean;
  quantity: number;
  justification: string;
  asksRestocking: boolean;
}

/**
 * How far the removed goods are written off in the ERP. `created`: the whole quantity is. `unclear`: a goods movement
 * got no answer, and the ERP may have it. Undefined: no goods movement was sent, or a part of the quantity is left.
 */
export type Movement = 'created' | 'unclear' | undefined;

export const UNANSWERED: Removal = { quantity: 0, justification: '', asksRestocking: false };

/** How many characters a reason needs. */
export const SHORTEST_REASON = 4;

/**
 * The answer after a tap on "Sim" or "Não". A second tap on the same button takes the answer back. A yes begins with
 * the quantity that the ERP has written off, and taking the yes back leaves the quantity as it is. A no sets it to 0.
 *
 * @param written the quantity that the ERP has written off for this alert
 */
export function answer(removal: Removal, wasRemoved: boolean, written: number): Removal {
  const isTakenBack = removal.wasRemoved === wasRemoved;
  const removedQuantity = isTakenBack ? removal.quantity : written;
  return {
    ...removal,
    wasRemoved: isTakenBack ? undefined : wasRemoved,
    quantity: wasRemoved ? removedQuantity : 0,
  };
}

/**
 * Whether the alert can be closed. Once the ERP has written some goods off, the alert has to tell the same quantity. If
 * a movement got no answer, the alert may tell more: only the user can find out how much the ERP has written off.
 */
export function isComplete(removal: Removal, written: number, movement: Movement): boolean {
  const { wasRemoved, quantity, justification } = removal;
  if (written > 0) return wasRemoved === true && quantity >= written && movement !== undefined;
  return wasRemoved === true
    ? quantity > 0
    : wasRemoved === false && justification.length >= SHORTEST_REASON;
}

/** The alert with the answer in it. */
export const withRemoval = (
  task: IExpiredGoods,
  removal: Removal,
  written: number,
): IExpiredGoods => ({
  ...task,
  product_was_gondola: removal.wasRemoved,
  reason: removal.wasRemoved ? undefined : 'Outro motivo',
  justification: removal.wasRemoved ? undefined : removal.justification,
  create_qid: written > 0,
  create_rg_task: removal.asksRestocking,
  qtdy_removed: removal.quantity,
});
