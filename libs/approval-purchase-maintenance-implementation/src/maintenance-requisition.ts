import { createErpApprovalSource, type Requisition } from '@mobile/approval-kind';
import secrets from '@mobile/secrets';

/**
 * Requisitions for repairs in the stores. The shared-service centre lists them below `/ssc`, but writes the category
 * into their records.
 */
export const maintenanceRequisitionSource = createErpApprovalSource<Requisition>({
  category: 'purchaseMaintenance',
  cacheKey: '@approvalPrmmodule',
  urlSegment: 'ssc',
  url: secrets.APPROVAL_API_SSC,
});
