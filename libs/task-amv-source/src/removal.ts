import type { IExpiredGoods } from './expired-goods';

/** What the user has answered so far. Lies on the device until the alert is closed. */
export interface Removal {
  wasRemoved?: boolean;
  quantity: number;
  justification: string;
  asksRestocking: boolean;
}

/** What has become of the goods movement. Without an answer, the ERP may have it or not. */
export type Movement = 'created' | 'unclear' | undefined;

export const UNANSWERED: Removal = { quantity: 0, justification: '', asksRestocking: false };

export const SHORTEST_REASON = 4;

/** A second tap on an answer takes it back; the quantity then stays after a yes. */
export function answer(removal: Removal, wasRemoved: boolean, written: number): Removal {
  const isTakenBack = removal.wasRemoved === wasRemoved;
  return {
    ...removal,
    wasRemoved: isTakenBack ? undefined : wasRemoved,
    quantity: !wasRemoved ? 0 : isTakenBack ? removal.quantity : written,
  };
}

/**
 * Once the ERP has written some off, the alert says just that. Where an answer is missing it may say more: only the user
 * can find out how much the ERP has.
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
