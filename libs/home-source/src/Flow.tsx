import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/Provider';
import { HomeModule } from './pages/HomeModule';

/** The home has a single page. Its tabs are parts of that page. */
export default createFlow({ path: '/', Provider, routes: { '/': HomeModule } });
