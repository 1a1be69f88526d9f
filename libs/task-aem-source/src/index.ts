import { createModule, lazyComponent } from '@mobile/feature-kit';

const minimumStock = createModule({
  path: '/task/aem',
  load: () => import('./Flow'),
  shared: { ProductDetail: lazyComponent(() => import('./components/AEMComponentDetail')) },
});

export default minimumStock;
export const { Flow } = minimumStock;
