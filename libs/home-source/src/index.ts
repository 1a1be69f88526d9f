import { createModule } from '@mobile/feature-kit';
import { useHomeModule } from './contexts/home-context';

const home = createModule({
  path: '/',
  load: () => import('./Flow'),
  shared: { useHomeModule },
});

export default home;
export const { Flow } = home;
