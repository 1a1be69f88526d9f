import { createFlow } from '@mobile/feature-kit';
import { MaterialProvider } from './contexts/MaterialProvider';
import { MaterialConsultHome } from './pages/MaterialConsultHome';
import { MaterialConsultManager } from './pages/MaterialConsultManager';
import { MaterialConsultPrice } from './pages/MaterialConsultPrice';

export default createFlow({
  path: '/menu/material-consult',
  Provider: MaterialProvider,
  routes: {
    '/': MaterialConsultHome,
    '/price': MaterialConsultPrice,
    '/management': MaterialConsultManager,
  },
});
