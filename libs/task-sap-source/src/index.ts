import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Requests for another selling price. The task summary shows their page and tags, too. */
const priceChanges = createModule({
  path: '/tools/price-change',
  load: () => import('./Flow'),
  shared: {
    ProductDetail: lazyComponent(() => import('./components/SAPComponentDetail')),
  },
});

export default priceChanges;
export const { Flow } = priceChanges;
export { requestTags } from './request-tags';
