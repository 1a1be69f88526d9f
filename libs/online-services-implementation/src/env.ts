import { AuthClient } from '@mobile/ondra-br-common-components';
import type { SalesEnv } from '@mobile/sales-module';
import secrets from '@mobile/secrets';

export interface ServicesEnv extends SalesEnv {
  apiOnlineServices: string;
}

/**
 * This module has no service for the user's lists and the product look-up of the online sales: their calls go to the
 * app's own address, and fail. No button leads to their pages.
 */
export const env: ServicesEnv = {
  formatCurrency: secrets.BR_CURRENCY_FORMAT,
  country: secrets.BR_COUNTRY_CODE,
  apiMaterialConsult: '',
  apiOnlineSales: '',
  localeDate: secrets.BR_LOCALE_DATE,
  version: secrets.BR_VERSION,
  getToken: () => AuthClient.get('ACCESS_TOKEN') ?? '',
  apiOnlineServices: secrets.BR_ONLINE_SERVICES_ENDPOINT,
};
