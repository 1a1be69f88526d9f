import { createModule } from '@mobile/feature-kit';
import { fb60InvoiceSource } from './fb60-invoice';

const fb60InvoicesModule = createModule({
  path: '/approval/fb60',
  load: () => import('./Flow'),
  shared: fb60InvoiceSource.shared,
});

export default fb60InvoicesModule;
export const { Flow } = fb60InvoicesModule;
