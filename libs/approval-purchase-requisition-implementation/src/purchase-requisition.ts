import { erpApprovals, type Requisition } from '@mobile/approval-kind';

export const purchaseRequisitions = erpApprovals<Requisition>({
  name: 'purchaseRequisition',
  cacheKey: '@approvalPRmodule',
});
