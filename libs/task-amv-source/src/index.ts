import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Alerts about expired goods that a till has stopped (`amv`). */
const expiredGoodsModule = createModule({
  path: '/task/amv',
  load: () => import('./Flow'),
  shared: { ProductDetail: lazyComponent(() => import('./components/AMVComponentDetail')) },
});

export default expiredGoodsModule;
export const { Flow } = expiredGoodsModule;
