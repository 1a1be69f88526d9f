import { createErpApprovalSource } from '@mobile/approval-kind';

/** Payments that leave together. */
export interface PaymentProposal {
  category?: string;
  companyName?: string;
  companyCode?: string;
  paymentValue?: number | string;
  currency?: string;
  paymentForm?: string;
  companyBank?: string;
  paymentDate?: string;
  accountId?: string;
  paymentId?: string;
  /** How many payments it holds. */
  paymentAmount?: number | string;
}

export const paymentProposalSource = createErpApprovalSource<PaymentProposal>({
  category: 'paymentProposal',
  cacheKey: '@approvalPpmodule',
});
