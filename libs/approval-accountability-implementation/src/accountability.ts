import { createErpApprovalSource } from '@mobile/approval-kind';

/** An expense report. */
export interface Accountability {
  /** The kind of approval. */
  category?: string;
  /** The ERP's id. */
  orderId?: string;
  /** The report's number for users. */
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
