import { createFlow } from '@mobile/feature-kit';
import { ProtocolProvider } from './contexts/ProtocolProvider';
import { Home } from './pages/Home';
import { ListNFs } from './pages/ListNFs';
import { ManualInput } from './pages/ManualInput';

export default createFlow({
  path: '/tools/protocol-generation',
  Provider: ProtocolProvider,
  routes: { '/': Home, '/manual': ManualInput, '/list': ListNFs },
});
