import { createModule, lazyComponent } from '@mobile/feature-kit';

const lostSaleModule = createModule({
  path: '/task/apv',
  load: () => import('./Flow'),
  shared: { ProductDetail: lazyComponent(() => import('./components/APVComponentDetail')) },
});

export default lostSaleModule;
export const { Flow } = lostSaleModule;
