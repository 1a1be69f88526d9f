import { erpService, gatewayService } from '@mobile/approval-kind';
import secrets from '@mobile/secrets';

/** Where the kinds ask for what waits: the finance documents, */
export const FICO = erpService(secrets.APPROVAL_API_FICO);
/** those of the shared-service centre, */
export const SSC = erpService(secrets.APPROVAL_API_SSC);
/** and the orders. */
export const RETAIL = gatewayService;
