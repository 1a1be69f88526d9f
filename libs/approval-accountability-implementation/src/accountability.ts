import { erpApprovals } from '@mobile/approval-kind';

/** An expense report that waits for the user. */
export interface Accountability {
  category?: string;
  /** By this the ERP knows the record. */
  orderId?: string;
  /** The report's number, by which users know it. */
  reinr?: string;
  /** The number of the employee whose expenses these are. */
  pernr?: string;
  /** The employee's name. */
  person?: string;
  orderValue?: number | string;
  orderValueCurrency?: string;
  startDate?: string;
  endDate?: string;
  justification?: string;
  observation?: string;
}

export const accountability = erpApprovals<Accountability>({
  category: 'accountability',
  cacheKey: '@approvalAccmodule',
});
