import { createModule } from '@mobile/feature-kit';

export default createModule({ path: '/tools/donnations', load: () => import('./Flow') });
