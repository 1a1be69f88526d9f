import { createFlow } from '@mobile/feature-kit';
import { TaskAPCProvider } from './contexts/TaskAPCProvider';
import { TaskApcCreateBatch } from './pages/TaskApcCreateBatch';
import { TaskApcCreateBatchItem } from './pages/TaskApcCreateBatchItem';
import { TaskApcDetail } from './pages/TaskApcDetail';
import { TaskApcList } from './pages/TaskApcList';

/**
 * Prices of competitors (kind "apc"). In a competitor's store the user scans products and notes their prices with a
 * photo. The items wait on this device until all are sent together, each as a request to the central team. Other
 * modules can open the form for a single product, which is sent at once.
 */
export default createFlow({
  path: '/task-apc',
  Provider: TaskAPCProvider,
  routes: {
    '': TaskApcList,
    '/detail': TaskApcDetail,
    '/creation/batch': TaskApcCreateBatch,
    '/creation/batch/item': TaskApcCreateBatchItem,
  },
});
