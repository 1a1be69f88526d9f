import { createModule } from '@mobile/feature-kit';

/** The shell reads it as `defaultPath`, other apps of the group as `route`. */
const route = '/solutions-center';

/** "Centro de Soluções": the user's tickets at the support desk. */
const supportTicketsModule = createModule({
  path: route,
  load: () => import('./Flow'),
  shared: { route },
});

export default supportTicketsModule;
