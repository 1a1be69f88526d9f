/**
 * `Client` in `barrel.ts`: what the module keeps on the device, and its look-up of products, for apps that build on it.
 */

export { salesStorage as OnlineSalesClient } from '@mobile/sales-module';
export { MaterialConsultClient } from '../api/material-consult-client';
