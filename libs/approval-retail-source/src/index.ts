import { createModule } from '@mobile/feature-kit';
import { retailOrders } from './retail-order';

const retailOrdersModule = createModule({
  path: '/approval/retail',
  load: () => import('./Flow'),
  shared: retailOrders.shared,
});

export default retailOrdersModule;
export const { Flow } = retailOrdersModule;
