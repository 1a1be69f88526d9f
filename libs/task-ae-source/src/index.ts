import { createModule } from '@mobile/feature-kit';
import { findManagement } from './management/find-management';

const stockAdjustment = createModule({
  path: '/task/ae',
  load: () => import('./Flow'),
  shared: { findManagement },
});

export default stockAdjustment;
export const { Flow } = stockAdjustment;
