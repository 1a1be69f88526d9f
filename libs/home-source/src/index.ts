import { createModule } from '@mobile/feature-kit';
import { useHomeModule } from './contexts/home-context';
import HomeFlow from './Flow';

/**
 * The app's first page. Its code comes with the shell's, since every start shows it. `useHomeModule` is shared for
 * modules that are built elsewhere.
 */
const home = createModule({ path: '/', Flow: HomeFlow, shared: { useHomeModule } });

export default home;
export const { Flow } = home;
