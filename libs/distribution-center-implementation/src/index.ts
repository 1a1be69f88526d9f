import { createModule } from '@mobile/feature-kit';

/** "Minha Operação": how a distribution centre is doing, by five indicators. */
export default createModule({ path: '/distribution-center', load: () => import('./Flow') });
