import { createModule } from '@mobile/feature-kit';

/** The profile page reads it as `route`, the shell as `path`. */
const route = '/solutions-center';

const supportTicketsModule = createModule({
  path: route,
  load: () => import('./Flow'),
  shared: { route },
});

export default supportTicketsModule;
