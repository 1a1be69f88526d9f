import { createFlow } from '@mobile/feature-kit';
import { AEMProvider } from './contexts/AEMProvider';
import { TaskAEMDetail } from './pages/TaskAEMDetail';
import { TaskAEMListProducts } from './pages/TaskAEMListProducts';

export default createFlow({
  path: '/task/aem',
  Provider: AEMProvider,
  routes: { '': TaskAEMListProducts, '/detail': TaskAEMDetail },
});
