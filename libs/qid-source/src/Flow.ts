import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/qid';
import { Destinations } from './pages/Destinations';
import { Home } from './pages/Home';
import { Movements } from './pages/Movements';

export default createFlow({
  path: '/tools/qid',
  Provider,
  routes: { '': Home, '/destinations': Destinations, '/collection': Movements },
});
