import { createModule, lazyComponent } from '@mobile/feature-kit';
import { permissionsForBuckets } from './buckets/bucket-rules';
import { Provider } from './contexts/Provider';
import { useTasks } from './contexts/use-tasks';

/** Keeps the store's open tasks for all modules, and shows a card for each kind. */
const taskCenter = createModule({
  path: '/menu/task/center',
  load: () => import('./Flow'),
  shared: { Provider, useTasks, Filter: lazyComponent(() => import('./pages/Filter')) },
});

export default taskCenter;
export const { Flow } = taskCenter;
export type { BucketKey } from './buckets/center-kinds';
export type { Tasks } from './contexts/create-task-center';
export type { ITaskBucket } from './task-buckets';
export { permissionsForBuckets, useTasks };
