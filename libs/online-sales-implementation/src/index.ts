import { createModule } from '@mobile/feature-kit';

/** "Vendas Online": what the group sells today, from whole banners down to one product in one store. */
export default createModule({ path: '/online-sales', load: () => import('./Flow') });
