import { createModule } from '@mobile/feature-kit';
import { wholesaleSales } from './wholesale-sale';

const wholesaleSalesModule = createModule({
  path: '/approval/sales',
  load: () => import('./Flow'),
  shared: wholesaleSales.shared,
});

export default wholesaleSalesModule;
export const { Flow } = wholesaleSalesModule;
