/**
 * `Client` in `barrel.ts`: what the module keeps on the device, and its look-up of products, for apps that build on it.
 */

import { createMaterialClient } from '@mobile/sales-module';
import { fetchMaterialConsult } from '../api/material-consult';

export { salesStorage as OnlineSalesClient } from '@mobile/sales-module';
export const MaterialConsultClient = createMaterialClient(fetchMaterialConsult);
