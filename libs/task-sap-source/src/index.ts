import { createModule, lazyComponent } from '@mobile/feature-kit';
import { requestTags } from './request-tags';

const priceChanges = createModule({
  path: '/tools/price-change',
  load: () => import('./Flow'),
  shared: {
    requestTags,
    ProductDetail: lazyComponent(() => import('./components/SAPComponentDetail')),
  },
});

export default priceChanges;
export const { Flow } = priceChanges;
