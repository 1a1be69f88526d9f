import { createFlow } from '@mobile/feature-kit';
import { AEMProvider } from './contexts/AEMProvider';
import { TaskAEMDetail } from './pages/TaskAEMDetail';
import { TaskAEMListProducts } from './pages/TaskAEMListProducts';

/**
 * Requests for another minimum stock (kind "aem"). The ERP orders a product again once its stock falls below the
 * minimum. The store changes the minimum in the ERP, and the central team then approves or rejects the change. The list
 * shows the store's requests.
 */
export default createFlow({
  path: '/task/aem',
  Provider: AEMProvider,
  routes: { '': TaskAEMListProducts, '/detail': TaskAEMDetail },
});
