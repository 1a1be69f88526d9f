import { createErpApprovalSource, type Requisition } from '@mobile/approval-kind';

/** Requisitions of goods and services. Those for repairs are a kind of their own. */
export const purchaseRequisitionSource = createErpApprovalSource<Requisition>({
  category: 'purchaseRequisition',
  cacheKey: '@approvalPRmodule',
});
