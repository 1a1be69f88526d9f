import { createModule } from '@mobile/feature-kit';

/** Exchanges coins that customers bring for vouchers. */
export default createModule({ path: '/exchange-currency', load: () => import('./Flow') });
