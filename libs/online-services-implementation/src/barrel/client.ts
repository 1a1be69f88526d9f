/** `Client` in `barrel.ts`: device storage and product look-up. */

export { salesStorage as OnlineSalesClient } from '@mobile/sales-module';
export { MaterialConsultClient } from '../api/material-consult-client';
