import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Alerts about expiry dates (`av`). The summary shows their detail screen, too. */
const validityModule = createModule({
  path: '/task/av',
  load: () => import('./Flow'),
  shared: { ProductDetail: lazyComponent(() => import('./components/AVComponentDetail')) },
});

export default validityModule;
export const { Flow } = validityModule;
