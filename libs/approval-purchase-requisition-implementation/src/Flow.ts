import { createApprovalKind, type Requisition, requisitionSettings } from '@mobile/approval-kind';
import { path } from '@mobile/platform';
import { purchaseRequisitions } from './purchase-requisition';
import { ApprovalLocales } from './texts';

const { Flow } = createApprovalKind<Requisition>({
  ...requisitionSettings,
  path: '/approval/purchaseRequisition',
  approvals: purchaseRequisitions,
  texts: ApprovalLocales,
  detail: {
    ...requisitionSettings.detail,
    getFiles: ({ orderId }) => purchaseRequisitions.service.get(path`/list/files/${orderId}`),
  },
});

export default Flow;
