/** `Client` in `barrel.ts`: device storage and product look-up. */

import { createMaterialClient } from '@mobile/sales-module';
import { fetchMaterialConsult } from '../api/material-consult';

export { salesStorage as OnlineSalesClient } from '@mobile/sales-module';
export const MaterialConsultClient = createMaterialClient(fetchMaterialConsult);
