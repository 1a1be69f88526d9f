import { erpApprovals, type Requisition } from '@mobile/approval-kind';
import secrets from '@mobile/secrets';

/**
 * Requisitions for repairs in the stores. They wait at the service of the shared-service centre, which has them below
 * `/ssc` and writes the category into their records.
 */
export const maintenanceRequisitions = erpApprovals<Requisition>({
  category: 'purchaseMaintenance',
  cacheKey: '@approvalPrmmodule',
  urlSegment: 'ssc',
  url: secrets.APPROVAL_API_SSC,
});
