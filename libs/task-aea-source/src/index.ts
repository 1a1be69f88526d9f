import { createModule, lazyComponent } from '@mobile/feature-kit';
import { stepTags } from './workflow/steps';

const wholesaleAdjustment = createModule({
  path: '/task/aea',
  load: () => import('./Flow'),
  shared: {
    stepTags,
    ProductDetail: lazyComponent(() => import('./components/AEAComponentDetail')),
  },
});

export default wholesaleAdjustment;
export const { Flow } = wholesaleAdjustment;
