import { createModule } from '@mobile/feature-kit';

const stockAdjustment = createModule({
  path: '/task/ae',
  load: () => import('./Flow'),
});

export default stockAdjustment;
export const { Flow } = stockAdjustment;
