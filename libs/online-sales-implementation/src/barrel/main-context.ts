/** `MainContext` in `barrel.ts`: the state that the module's screens share. */

import { createSalesProvider } from '@mobile/sales-module';
import { settings } from '../settings';

export { SalesContext as Context, useSales } from '@mobile/sales-module';
export const Provider = createSalesProvider(settings);
