import { createModule } from '@mobile/feature-kit';

/** The summary (`resume`): the tasks of all stores that the user may look into. */
const taskSummaryModule = createModule({
  path: '/menu/task/resume',
  load: () => import('./Flow'),
});

export default taskSummaryModule;
export const { Flow } = taskSummaryModule;
