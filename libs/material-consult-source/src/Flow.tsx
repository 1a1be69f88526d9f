import { createFlow } from '@mobile/feature-kit';
import { MaterialProvider } from './contexts/MaterialProvider';
import { MaterialConsultHome } from './pages/MaterialConsultHome';
import { MaterialConsultManager } from './pages/MaterialConsultManager';
import { MaterialConsultPrice } from './pages/MaterialConsultPrice';

/**
 * The product consult. The user scans a product and sees its price; managers also see margins, stock and sales. Tasks
 * and requests about the product can be raised there.
 */
export default createFlow({
  path: '/menu/material-consult',
  Provider: MaterialProvider,
  routes: {
    '/': MaterialConsultHome,
    '/price': MaterialConsultPrice,
    '/management': MaterialConsultManager,
  },
});
