import { AuthClient } from '@mobile/ondra-br-common-components';
import type { SalesEnv } from '@mobile/sales-module';
import secrets from '@mobile/secrets';

export const env: SalesEnv = {
  formatCurrency: secrets.BR_CURRENCY_FORMAT,
  country: secrets.BR_COUNTRY_CODE,
  apiMaterialConsult: secrets.BR_ONLINE_SALES_MATERIAL_CONSULT_API,
  apiOnlineSales: secrets.BR_ONLINE_SALES_ENDPOINT,
  localeDate: secrets.BR_LOCALE_DATE,
  version: secrets.BR_VERSION,
  getToken: () => AuthClient.get('ACCESS_TOKEN') ?? '',
};
