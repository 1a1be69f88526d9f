import { createFlow } from '@mobile/feature-kit';
import { TaskSAPProvider } from './contexts/TaskSAPProvider';
import { DetailSAP } from './pages/DetailSAP';
import { Home } from './pages/Home';
import { PriceChangeItem } from './pages/PriceChangeItem';

/**
 * Requests for another selling price (kind "sap"). The store scans a product, says why its price should change and to
 * what, and the central team answers. Each motive has its own questions: `motives.ts` has them all.
 */
export default createFlow({
  path: '/tools/price-change',
  Provider: TaskSAPProvider,
  routes: { '': Home, '/item': PriceChangeItem, '/detail': DetailSAP },
});
