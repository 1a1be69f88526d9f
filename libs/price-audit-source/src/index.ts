import { createModule } from '@mobile/feature-kit';

/** Audits of shelf prices: staff compare shelf tags with the tills. */
const shelfAudit = createModule({ path: '/tools/price-audit', load: () => import('./Flow') });

export default shelfAudit;
export const { Flow } = shelfAudit;
