import { createModule, fetchOnce, lazyComponent } from '@mobile/feature-kit';
import { queryAdjustments } from './period/query-adjustments';

/** Stock adjustments (`ae`). The summary of tasks shows their detail screen and the tag of `findStep`, too. */
const stockAdjustment = createModule({
  path: '/task/ae',
  load: () => import('./Flow'),
  shared: {
    /** The adjustments of a store in a period, for the management view. */
    findManagement: (storeAndPeriod: Parameters<typeof queryAdjustments>[1]) =>
      fetchOnce(
        { because: 'Modules that are built elsewhere refresh the list themselves' },
        (readFrom) => queryAdjustments(readFrom, storeAndPeriod),
      ),
    ProductDetail: lazyComponent(() => import('./components/AEComponentDetail')),
  },
});

export default stockAdjustment;
export const { Flow } = stockAdjustment;
export { findStep } from './workflow/find-step';
