import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/order';
import { Home } from './pages/Home';
import { OrderStoreItem } from './pages/OrderStoreItem';
import { PreCollectionOrder } from './pages/PreCollectionOrder';

/**
 * The user gathers products in a "pré-coleta", which stays on this device until it is sent to the ERP. The ERP gets one
 * order for each supply route, so a pre-collection can be created in part: what failed stays.
 */
export default createFlow({
  path: '/tools/order-store',
  Provider,
  routes: { '': Home, '/item': OrderStoreItem, '/collection': PreCollectionOrder },
});
