import { OWN_MOTIVE } from '@mobile/task-kind';
import { isExpired } from './validity';
import type { IValidityAlert } from './validity-alert';

/** What the user has answered. The device keeps it until the alert is closed. */
export interface ShelfCheck {
  isOnShelf?: boolean;
  justification: string;
  /** How many units on the shelf have the alert's expiry date. */
  quantity: number;
}

/** The count that the ERP has taken. The device keeps it until the alert is closed, so that no second one is sent. */
export interface SentBrigade {
  quantity: number;
  /** The ERP's answer, which the user reads. */
  message: string;
}

export const UNANSWERED: ShelfCheck = { justification: '', quantity: 0 };

/** In characters. */
export const MIN_REASON_LENGTH = 4;

/** If an expired product is still on the shelf, the user has to say why. */
export const isComplete = (task: IValidityAlert, { isOnShelf, justification }: ShelfCheck) =>
  isOnShelf !== undefined &&
  (!isOnShelf || !isExpired(task) || justification.length >= MIN_REASON_LENGTH);

/** The alert with the answer, but without the quantity, which goes to the ERP. */
export function withShelfCheck(
  task: IValidityAlert,
  check: ShelfCheck,
  brigade?: SentBrigade,
): IValidityAlert {
  const validity_expired = isExpired(task);
  // A reason typed before the answer was corrected no longer counts.
  const justification = check.isOnShelf ? check.justification : '';
  return {
    ...task,
    product_was_gondola: check.isOnShelf,
    // Alerts about expired goods always have this reason. Once the goods are gone, its text is empty.
    reason: validity_expired ? OWN_MOTIVE : undefined,
    justification: validity_expired ? justification : undefined,
    validity_expired,
    brigade_created: brigade !== undefined || task.brigade_created === true,
  };
}
