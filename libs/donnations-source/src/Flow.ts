import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/donations-context';
import { Donnation } from './pages/Donnation';
import { Home } from './pages/Home';
import { ProductDonnation } from './pages/ProductDonnation';

export default createFlow({
  path: '/tools/donnations',
  Provider,
  routes: { '': Home, '/definitions': Donnation, '/products': ProductDonnation },
});
