import { createModule, lazyComponent } from '@mobile/feature-kit';
import { auditTags } from './audit-tags';

const priceChangeAudit = createModule({
  path: '/audit/lcm',
  load: () => import('./Flow'),
  shared: {
    auditTags,
    ProductDetail: lazyComponent(() => import('./components/LCMComponentDetail')),
  },
});

export default priceChangeAudit;
export const { Flow } = priceChangeAudit;
