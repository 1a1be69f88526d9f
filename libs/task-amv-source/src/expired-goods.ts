import type { ITask } from '@mobile/ondra-br-common-components';

/** An alert: a till has stopped the sale of expired goods. */
export interface IExpiredGoods extends ITask {
  /** The sale, as far as the till told. */
  checkout_meta?: {
    ticket?: { pos_id?: string | number; id?: string | number };
    cashier?: { name?: string };
    /** Who has authorised the sale at the till. */
    authorized?: { name?: string };
  } | null;
  /** What the store answered. */
  qtdy_removed?: number;
  /** Whether a goods movement ("QID") has written the removed goods off. */
  create_qid?: boolean;
}
