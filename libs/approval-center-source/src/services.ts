import { erpService, gatewayService } from '@mobile/approval-kind';
import secrets from '@mobile/secrets';

/** Lists finance documents. */
export const FICO = erpService(secrets.APPROVAL_API_FICO);
/** Lists documents of the shared-service centre. */
export const SSC = erpService(secrets.APPROVAL_API_SSC);
/** Lists orders, both retail and wholesale. */
export const GATEWAY = gatewayService;
