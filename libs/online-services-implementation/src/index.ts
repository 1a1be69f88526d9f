import { createModule } from '@mobile/feature-kit';

/** "Vendas de Serviços": the guarantees and other services that a store sells with its products. */
export default createModule({ path: '/online-services', load: () => import('./Flow') });
