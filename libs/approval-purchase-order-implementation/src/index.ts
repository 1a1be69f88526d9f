import { createModule } from '@mobile/feature-kit';
import { purchaseOrderSource } from './purchase-order';

const purchaseOrdersModule = createModule({
  path: '/approval/purchaseOrder',
  load: () => import('./Flow'),
  shared: purchaseOrderSource.shared,
});

export default purchaseOrdersModule;
export const { Flow } = purchaseOrdersModule;
