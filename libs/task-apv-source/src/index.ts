import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Alerts about lost sales (`apv`). The summary shows their detail screen, too. */
const lostSaleModule = createModule({
  path: '/task/apv',
  load: () => import('./Flow'),
  shared: { ProductDetail: lazyComponent(() => import('./components/APVComponentDetail')) },
});

export default lostSaleModule;
export const { Flow } = lostSaleModule;
