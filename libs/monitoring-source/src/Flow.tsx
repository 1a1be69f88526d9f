import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/Provider';
import { EcommerceHome } from './pages/EcommerceHome';
import { Home } from './pages/Home';
import { SkuVtex } from './pages/SkuVtex';

/** Lets the IT staff see whether what one system sent has reached the other. */
export default createFlow({
  path: '/menu/monitoring',
  Provider,
  routes: {
    '/': Home,
    '/ecommerce': EcommerceHome,
    '/ecommerce/sku-vtex': SkuVtex,
  },
});
