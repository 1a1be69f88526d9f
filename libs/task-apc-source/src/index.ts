import { createModule, lazyComponent } from '@mobile/feature-kit';
import { requestTags } from './request-tags';

const competitorPrices = createModule({
  path: '/task-apc',
  load: () => import('./Flow'),
  shared: {
    requestTags,
    ProductDetail: lazyComponent(() => import('./components/APCComponentDetail')),
  },
});

export default competitorPrices;
export const { Flow } = competitorPrices;
