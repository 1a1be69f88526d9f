import { createFlow } from '@mobile/feature-kit';
import { TaskAPCProvider } from './contexts/TaskAPCProvider';
import { TaskApcCreateBatch } from './pages/TaskApcCreateBatch';
import { TaskApcCreateBatchItem } from './pages/TaskApcCreateBatchItem';
import { TaskApcDetail } from './pages/TaskApcDetail';
import { TaskApcList } from './pages/TaskApcList';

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
