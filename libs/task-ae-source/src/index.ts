import { createModule, lazyComponent } from '@mobile/feature-kit';
import { findManagement } from './period/find-management';
import { findStep } from './workflow/find-step';

const stockAdjustment = createModule({
  path: '/task/ae',
  load: () => import('./Flow'),
  shared: {
    findManagement,
    findStep,
    ProductDetail: lazyComponent(() => import('./components/AEComponentDetail')),
  },
});

export default stockAdjustment;
export const { Flow } = stockAdjustment;
