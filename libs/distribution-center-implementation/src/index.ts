import { createModule } from '@mobile/feature-kit';

export default createModule({ path: '/distribution-center', load: () => import('./Flow') });
