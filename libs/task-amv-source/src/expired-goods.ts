import type { ITask } from '@mobile/ondra-br-common-components';

/** A till stopped the sale of something past its date. */
export interface IExpiredGoods extends ITask {
  /** The sale, as far as the till told. */
  checkout_meta?: {
    ticket?: { pos_id?: string | number; id?: string | number };
    cashier?: { name?: string };
    authorized?: { name?: string };
  } | null;
  /** What the store answered. */
  qtdy_removed?: number;
  create_qid?: boolean;
}
