import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/Provider';
import { EcommerceHome } from './pages/EcommerceHome';
import { Home } from './pages/Home';
import { SkuVtex } from './pages/SkuVtex';

export default createFlow({
  path: '/menu/monitoring',
  Provider,
  routes: {
    '/': Home,
    '/ecommerce': EcommerceHome,
    '/ecommerce/sku-vtex': SkuVtex,
  },
});
