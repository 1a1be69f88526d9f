import { createModule } from '@mobile/feature-kit';
import { Provider } from './contexts/Provider';
import { useChecklist } from './contexts/use-checklist';
import { useResumeMenu } from './menus/use-resume-menu';
import { useTaskMenu } from './menus/use-task-menu';

const checklist = createModule({
  path: '/checklist',
  load: () => import('./Flow'),
  shared: {
    Provider,
    useChecklist,
    // The shell calls these two like hooks.
    getTaskMenu: useTaskMenu,
    getResumeMenu: useResumeMenu,
    // Keeps unsent answers in memory, too: Android may delete the device's databases.
    holdUnsent: async () => (await import('./clients/databases')).holdUnsent(),
  },
});

export default checklist;
export const { Flow } = checklist;
