import { createModule } from '@mobile/feature-kit';
import { retailOrderSource } from './retail-order';

const retailOrdersModule = createModule({
  path: '/approval/retail',
  load: () => import('./Flow'),
  shared: retailOrderSource.shared,
});

export default retailOrdersModule;
export const { Flow } = retailOrdersModule;
