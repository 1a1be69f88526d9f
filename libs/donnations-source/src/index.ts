import { createModule } from '@mobile/feature-kit';

/** Registers goods that the store gives away. */
export default createModule({ path: '/tools/donnations', load: () => import('./Flow') });
