import { erpApprovals } from '@mobile/approval-kind';

/** An expense report that waits for the user. */
export interface Accountability {
  category?: string;
  orderId?: string;
  /** Its number. */
  reinr?: string;
  /** Whose expenses they are. */
  pernr?: string;
  person?: string;
  orderValue?: number | string;
  orderValueCurrency?: string;
  startDate?: string;
  endDate?: string;
  justification?: string;
  observation?: string;
}

export const accountability = erpApprovals<Accountability>({
  name: 'accountability',
  cacheKey: '@approvalAccmodule',
});
