import { type ErpService, gatewayService } from '@mobile/approval-kind';
import secrets from '@mobile/secrets';

const erpService = (url: string): ErpService => ({
  url,
  apiKey: secrets.APPROVAL_API_KEY,
  // The lists are asked for in small letters, unlike all else about the documents.
  country: secrets.APPROVAL_COUNTRY_CODE.toLowerCase(),
});

/** Where the kinds ask for what waits: the finance documents, */
export const FICO = erpService(secrets.APPROVAL_API_FICO);
/** those of the shared-service centre, */
export const SSC = erpService(secrets.APPROVAL_API_SSC);
/** and the orders. */
export const RETAIL = gatewayService;
