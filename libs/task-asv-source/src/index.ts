import { createModule, lazyComponent } from '@mobile/feature-kit';
import { stockTags } from './stock-tags';

const withoutSaleModule = createModule({
  path: '/task/asv',
  load: () => import('./Flow'),
  shared: {
    stockTags,
    ProductDetail: lazyComponent(() => import('./components/ASVComponentDetail')),
  },
});

export default withoutSaleModule;
export const { Flow } = withoutSaleModule;
