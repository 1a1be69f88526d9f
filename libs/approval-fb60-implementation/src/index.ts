import { createModule } from '@mobile/feature-kit';
import { vendorInvoices } from './vendor-invoice';

const vendorInvoicesModule = createModule({
  path: '/approval/fb60',
  load: () => import('./Flow'),
  shared: vendorInvoices.shared,
});

export default vendorInvoicesModule;
export const { Flow } = vendorInvoicesModule;
