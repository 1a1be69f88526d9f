import { createModule } from '@mobile/feature-kit';

/** Staff gather products and order them from the ERP. */
const storeOrders = createModule({ path: '/tools/order-store', load: () => import('./Flow') });

export default storeOrders;
export const { Flow } = storeOrders;
