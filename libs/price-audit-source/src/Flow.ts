import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/audit';
import { Home } from './pages/Home';
import { Product } from './pages/Product';
import { SelectType } from './pages/SelectType';

export default createFlow({
  path: '/tools/price-audit',
  Provider,
  routes: { '': Home, '/select-type': SelectType, '/product': Product },
});
