import { createModule, lazyComponent } from '@mobile/feature-kit';
import { viewTags } from './clearance-tags';

const clearanceModule = createModule({
  path: '/task/lp',
  load: () => import('./Flow'),
  shared: {
    viewTags,
    ProductDetail: lazyComponent(() => import('./components/LPComponentDetail')),
  },
});

export default clearanceModule;
export const { Flow } = clearanceModule;
