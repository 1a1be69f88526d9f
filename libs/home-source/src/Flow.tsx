import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/Provider';
import { HomeModule } from './pages/HomeModule';

export default createFlow({ path: '/', Provider, routes: { '/': HomeModule } });
