import { createModule } from '@mobile/feature-kit';
import { accountabilitySource } from './accountability';

const accountabilityModule = createModule({
  path: '/approval/accountability',
  load: () => import('./Flow'),
  shared: accountabilitySource.shared,
});

export default accountabilityModule;
export const { Flow } = accountabilityModule;
