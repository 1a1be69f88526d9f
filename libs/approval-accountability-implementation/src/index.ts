import { createModule } from '@mobile/feature-kit';
import { accountability } from './accountability';

const accountabilityModule = createModule({
  path: '/approval/accountability',
  load: () => import('./Flow'),
  shared: accountability.shared,
});

export default accountabilityModule;
export const { Flow } = accountabilityModule;
