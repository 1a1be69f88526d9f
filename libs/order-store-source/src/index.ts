import { createModule } from '@mobile/feature-kit';

const storeOrders = createModule({ path: '/tools/order-store', load: () => import('./Flow') });

export default storeOrders;
export const { Flow } = storeOrders;
