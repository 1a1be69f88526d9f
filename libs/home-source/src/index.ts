import { createModule } from '@mobile/feature-kit';
import { useHomeModule } from './contexts/home-context';
import HomeFlow from './Flow';

const home = createModule({ path: '/', Flow: HomeFlow, shared: { useHomeModule } });

export default home;
export const { Flow } = home;
