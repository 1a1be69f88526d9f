import { createModule } from '@mobile/feature-kit';

export default createModule({ path: '/online-services', load: () => import('./Flow') });
