import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Clearance tasks (`lp`). The task summary shows their detail screen and tags, too. */
const clearanceModule = createModule({
  path: '/task/lp',
  load: () => import('./Flow'),
  shared: {
    ProductDetail: lazyComponent(() => import('./components/LPComponentDetail')),
  },
});

export default clearanceModule;
export const { Flow } = clearanceModule;
export { getViewTags } from './clearance-tags';
