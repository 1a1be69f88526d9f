import { createModule } from '@mobile/feature-kit';
import { purchaseOrders } from './purchase-order';

const purchaseOrdersModule = createModule({
  path: '/approval/purchaseOrder',
  load: () => import('./Flow'),
  shared: purchaseOrders.shared,
});

export default purchaseOrdersModule;
export const { Flow } = purchaseOrdersModule;
