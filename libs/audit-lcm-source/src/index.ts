import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Audits after a change of price (`lcm`). The task summary shows their page and tags, too. */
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
