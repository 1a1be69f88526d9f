import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/order';
import { Home } from './pages/Home';
import { OrderStoreItem } from './pages/OrderStoreItem';
import { PreCollectionOrder } from './pages/PreCollectionOrder';

export default createFlow({
  path: '/tools/order-store',
  Provider,
  routes: { '': Home, '/item': OrderStoreItem, '/collection': PreCollectionOrder },
});
