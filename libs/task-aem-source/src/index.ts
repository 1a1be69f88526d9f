import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Requests for another minimum stock. The task summary shows its page, too. */
const minimumStock = createModule({
  path: '/task/aem',
  load: () => import('./Flow'),
  shared: { ProductDetail: lazyComponent(() => import('./components/AEMComponentDetail')) },
});

export default minimumStock;
export const { Flow } = minimumStock;
