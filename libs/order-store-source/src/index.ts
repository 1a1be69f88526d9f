import { createModule } from '@mobile/feature-kit';

/** The store's orders. */
const storeOrders = createModule({ path: '/tools/order-store', load: () => import('./Flow') });

export default storeOrders;
export const { Flow } = storeOrders;
