import { createErpApprovalSource } from '@mobile/approval-kind';

/** An expense report. */
export interface Accountability {
  category?: string;
  /** The ERP's id of the record. */
  orderId?: string;
  /** The report's number, by which users know it. */
  reinr?: string;
  /** The employee's number. */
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

export const accountabilitySource = createErpApprovalSource<Accountability>({
  category: 'accountability',
  cacheKey: '@approvalAccmodule',
});
