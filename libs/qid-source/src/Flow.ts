import { createFlow } from '@mobile/feature-kit';
import { Provider } from './contexts/qid';
import { Destinations } from './pages/Destinations';
import { Home } from './pages/Home';
import { Movements } from './pages/Movements';

/**
 * Goods movements ("Lançamento de QID"): goods leave a deposit for another destination, for example because they are
 * damaged. The user chooses the destination, scans products and types quantities. A movement stays on this device until
 * it is sent to the ERP.
 */
export default createFlow({
  path: '/tools/qid',
  Provider,
  routes: { '': Home, '/destinations': Destinations, '/collection': Movements },
});
