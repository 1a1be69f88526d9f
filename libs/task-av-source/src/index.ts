import { createModule, lazyComponent } from '@mobile/feature-kit';

const validityModule = createModule({
  path: '/task/av',
  load: () => import('./Flow'),
  shared: { ProductDetail: lazyComponent(() => import('./components/AVComponentDetail')) },
});

export default validityModule;
export const { Flow } = validityModule;
