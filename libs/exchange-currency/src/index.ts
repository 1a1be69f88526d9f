import { createModule } from '@mobile/feature-kit';

export default createModule({ path: '/exchange-currency', load: () => import('./Flow') });
