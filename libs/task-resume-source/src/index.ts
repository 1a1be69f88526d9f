import { createModule } from '@mobile/feature-kit';

const taskSummaryModule = createModule({
  path: '/menu/task/resume',
  load: () => import('./Flow'),
});

export default taskSummaryModule;
export const { Flow } = taskSummaryModule;
