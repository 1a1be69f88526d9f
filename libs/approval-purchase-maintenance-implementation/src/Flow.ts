import { createApprovalKind, type Requisition, requisitionSettings } from '@mobile/approval-kind';
import { maintenanceRequisitions } from './maintenance-requisition';
import { ApprovalLocales } from './texts';

/** How the service begins to say that the user may not decide this. */
const LACKS_FUNCTION = 'usuario no posee la funci';

const { Flow } = createApprovalKind<Requisition>({
  ...requisitionSettings,
  path: '/approval/purchaseMaintenance',
  approvals: maintenanceRequisitions,
  texts: ApprovalLocales,
  hasLargeApprove: true,
  refusalText: ({ body }, _, localize) =>
    JSON.stringify(body)?.includes(LACKS_FUNCTION) ? localize('ERROR_ACTION_PERM') : undefined,
});

export default Flow;
