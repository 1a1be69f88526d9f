import { createModule, lazyComponent } from '@mobile/feature-kit';

const priceChangeAudit = createModule({
  path: '/audit/lcm',
  load: () => import('./Flow'),
  shared: {
    ProductDetail: lazyComponent(() => import('./components/LCMComponentDetail')),
  },
});

export default priceChangeAudit;
export const { Flow } = priceChangeAudit;
export { auditTags } from './audit-tags';
