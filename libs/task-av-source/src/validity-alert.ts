import type { ITask } from '@mobile/ondra-br-common-components';

/** A product of the store expires soon, or has expired. */
export interface IValidityAlert extends ITask {
  /** ISO 8601. The product may be sold until the day before. */
  date_validity?: string;
  /** When the product's units were last counted before the alert, and how many there were. */
  date_brigade?: string;
  validity_quantity?: number;
  /** Whether the expiry date had come when the store answered. */
  validity_expired?: boolean;
  /** Whether the store has counted the units anew with its answer. */
  brigade_created?: boolean;
}
