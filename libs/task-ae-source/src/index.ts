import { createModule, fetchOnce, lazyComponent } from '@mobile/feature-kit';
import { findManagement } from './period/find-management';

/** Stock adjustments (`ae`). The summary of tasks shows their detail screen and the tag of `findStep`, too. */
const stockAdjustment = createModule({
  path: '/task/ae',
  load: () => import('./Flow'),
  shared: {
    findManagement: (period: Parameters<typeof findManagement>[1]) =>
      fetchOnce(
        { because: 'Modules that are built elsewhere refresh the list themselves' },
        (readFrom) => findManagement(readFrom, period),
      ),
    ProductDetail: lazyComponent(() => import('./components/AEComponentDetail')),
  },
});

export default stockAdjustment;
export const { Flow } = stockAdjustment;
export { findStep } from './workflow/find-step';
