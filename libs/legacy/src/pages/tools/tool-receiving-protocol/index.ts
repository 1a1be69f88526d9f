import { createModule } from '@mobile/feature-kit';

/** Gathers the invoices of a truck under one protocol. */
export default createModule({ path: '/receive-protocol', load: () => import('./Flow') });
