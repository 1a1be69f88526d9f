import { createModule } from '@mobile/feature-kit';

const shelfAudit = createModule({ path: '/tools/price-audit', load: () => import('./Flow') });

export default shelfAudit;
export const { Flow } = shelfAudit;
