import { createApprovalKind, type Requisition, requisitionSettings } from '@mobile/approval-kind';
import { localize } from './localize';
import { maintenanceRequisitionSource } from './maintenance-requisition';

/** How the service begins to say that the user may not decide this. */
const NOT_ALLOWED = 'usuario no posee la funci';

export default createApprovalKind<Requisition>({
  ...requisitionSettings,
  path: '/approval/purchaseMaintenance',
  title: localize('MENU_TITLE'),
  source: maintenanceRequisitionSource,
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
  hasLargeApproveButton: true,
  refusalText: ({ body }) =>
    JSON.stringify(body)?.includes(NOT_ALLOWED) ? localize('ERROR_ACTION_PERM') : undefined,
});
