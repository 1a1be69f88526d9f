import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/Provider';
import { HomeModule } from './pages/HomeModule';

/** The tabs are parts of the home's only page. */
export default createFlow({ path: '/', Provider, routes: { '/': HomeModule } });
