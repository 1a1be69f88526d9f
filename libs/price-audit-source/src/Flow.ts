import { createFlow } from '@mobile/feature-kit';
import { AuditProvider } from './contexts/AuditProvider';
import { Home } from './pages/Home';
import { Product } from './pages/Product';
import { SelectType } from './pages/SelectType';

/**
 * Audits of shelf prices. The user scans a shelf tag or a product. The app compares the tag's price with the one that
 * the tills take, records the result, and shows the product, for which the user can ask for a new label or for goods.
 */
export default createFlow({
  path: '/tools/price-audit',
  Provider: AuditProvider,
  routes: { '': Home, '/select-type': SelectType, '/product': Product },
});
