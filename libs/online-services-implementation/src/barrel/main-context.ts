/** `MainContext` in `barrel.ts`: the state that the module's screens share. */

import { createSalesProvider } from '@mobile/sales-module';
import { settings } from '../settings';

export { SalesContext as Context } from '@mobile/sales-module';
export { useSales } from '../use-sales';
export const Provider = createSalesProvider(settings);
