import { createApprovalKind, type Requisition, requisitionSettings } from '@mobile/approval-kind';
import { path } from '@mobile/platform';
import { localize } from './localize';
import { purchaseRequisitionSource } from './purchase-requisition';

export default createApprovalKind<Requisition>({
  ...requisitionSettings,
  path: '/approval/purchaseRequisition',
  title: localize('MENU_TITLE'),
  source: purchaseRequisitionSource,
  decisions: {
    approve: {
      question: localize('QUESTION_MODAL_APPROVE'),
      success: localize('SUCCESS_ACTION_APPROVE'),
    },
    reject: {
      question: localize('QUESTION_MODAL_REJECT'),
      success: localize('SUCCESS_ACTION_REJECT'),
    },
  },
  failureText: localize('ERROR_ACTION'),
  detail: {
    ...requisitionSettings.detail,
    getFiles({ orderId }) {
      return purchaseRequisitionSource.service.get(this, path`/list/files/${orderId}`);
    },
  },
});
