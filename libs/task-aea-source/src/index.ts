import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Adjustments of wholesale stock, as a kind of task. The task summary shows its page and tags, too. */
const wholesaleAdjustment = createModule({
  path: '/task/aea',
  load: () => import('./Flow'),
  shared: {
    ProductDetail: lazyComponent(() => import('./components/AEAComponentDetail')),
  },
});

export default wholesaleAdjustment;
export const { Flow } = wholesaleAdjustment;
export { stepTags } from './workflow/steps';
