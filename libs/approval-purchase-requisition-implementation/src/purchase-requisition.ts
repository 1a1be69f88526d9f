import { erpApprovals, type Requisition } from '@mobile/approval-kind';

/** Requisitions of goods and services. Those for repairs are a kind of their own. */
export const purchaseRequisitions = erpApprovals<Requisition>({
  category: 'purchaseRequisition',
  cacheKey: '@approvalPRmodule',
});
