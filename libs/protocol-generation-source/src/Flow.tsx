import { createFlow } from '@mobile/feature-kit';
import { ProtocolProvider } from './contexts/ProtocolProvider';
import { Home } from './pages/Home';
import { ListNFs } from './pages/ListNFs';
import { ManualInput } from './pages/ManualInput';

/**
 * Gathers the invoices of a delivery for its receiving protocol. Each invoice is found by its access key, which a phone
 * scans, or by its number, series and supplier. What was found is listed until the user leaves.
 */
export default createFlow({
  path: '/tools/protocol-generation',
  Provider: ProtocolProvider,
  routes: { '/': Home, '/manual': ManualInput, '/list': ListNFs },
});
