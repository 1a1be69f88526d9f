import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Alerts about products without sales (`asv`). The task summary shows their screen and tags, too. */
const withoutSaleModule = createModule({
  path: '/task/asv',
  load: () => import('./Flow'),
  shared: {
    ProductDetail: lazyComponent(() => import('./components/ASVComponentDetail')),
  },
});

export default withoutSaleModule;
export const { Flow } = withoutSaleModule;
export { getStockTags } from './stock-tags';
