import { createModule } from '@mobile/feature-kit';

/** The profile page and the shell know the way in by either name. */
const route = '/solutions-center';

const supportTicketsModule = createModule({
  path: route,
  load: () => import('./Flow'),
  shared: { route },
});

export default supportTicketsModule;
