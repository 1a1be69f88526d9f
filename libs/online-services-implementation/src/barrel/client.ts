/** `Client` in `barrel.ts`: device storage and product look-up. Other apps know them by these names. */

export { salesStorage as OnlineSalesClient } from '@mobile/sales-module';
export { MaterialConsultClient } from '../api/material-consult-client';
