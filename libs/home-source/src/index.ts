import { createModule } from '@mobile/feature-kit';
import { useHomeModule } from './contexts/home-context';
import HomeFlow from './Flow';

/** The app's first page. `useHomeModule` is for modules that are built elsewhere. */
const home = createModule({ path: '/', Flow: HomeFlow, shared: { useHomeModule } });

export default home;
export const { Flow } = home;
