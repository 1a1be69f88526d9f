import { createModule, lazyComponent } from '@mobile/feature-kit';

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
