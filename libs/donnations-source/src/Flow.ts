import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/donations-context';
import { Donnation } from './pages/Donnation';
import { Home } from './pages/Home';
import { ProductDonnation } from './pages/ProductDonnation';

/**
 * The list shows what the store has given away. For a new donation the user says for whom it is, scans products and
 * sends it to the ERP. Whoever leaves the module before that drops it.
 */
export default createFlow({
  path: '/tools/donnations',
  Provider,
  routes: { '': Home, '/definitions': Donnation, '/products': ProductDonnation },
});
