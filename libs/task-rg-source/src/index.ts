import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Restocking tasks (`rg`). The summary shows their detail screen, too. */
const restockingModule = createModule({
  path: '/task/rg',
  load: () => import('./Flow'),
  shared: { ProductDetail: lazyComponent(() => import('./components/RGComponentDetail')) },
});

export default restockingModule;
export const { Flow } = restockingModule;
