import { createModule } from '@mobile/feature-kit';

/** The profile page reads it as `route`, the shell as `path`. */
const route = '/solutions-center';

/** "Centro de Soluções": the user's tickets at the support desk. */
const supportTicketsModule = createModule({
  path: route,
  load: () => import('./Flow'),
  shared: { route },
});

export default supportTicketsModule;
