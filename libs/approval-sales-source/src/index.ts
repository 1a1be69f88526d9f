import { createModule } from '@mobile/feature-kit';
import { wholesaleSaleSource } from './wholesale-sale';

const wholesaleSalesModule = createModule({
  path: '/approval/sales',
  load: () => import('./Flow'),
  shared: wholesaleSaleSource.shared,
});

export default wholesaleSalesModule;
export const { Flow } = wholesaleSalesModule;
