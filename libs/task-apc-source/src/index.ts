import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Prices of competitors, reported to the central team. The task summary shows their page and tags, too. */
const competitorPrices = createModule({
  path: '/task-apc',
  load: () => import('./Flow'),
  shared: {
    ProductDetail: lazyComponent(() => import('./components/APCComponentDetail')),
  },
});

export default competitorPrices;
export const { Flow } = competitorPrices;
export { requestTags } from './request-tags';
