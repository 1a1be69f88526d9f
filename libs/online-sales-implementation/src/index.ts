import { createModule } from '@mobile/feature-kit';

export default createModule({ path: '/online-sales', load: () => import('./Flow') });
