import { createModule, lazyComponent } from '@mobile/feature-kit';
import { findManagement } from './period/find-management';

const stockAdjustment = createModule({
  path: '/task/ae',
  load: () => import('./Flow'),
  shared: {
    findManagement,
    ProductDetail: lazyComponent(() => import('./components/AEComponentDetail')),
  },
});

export default stockAdjustment;
export const { Flow } = stockAdjustment;
export { findStep } from './workflow/find-step';
