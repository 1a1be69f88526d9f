import { createFlow } from '@mobile/feature-kit';
import { ReceivingProtocolPage } from './ReceivingProtocolPage';

export default createFlow({
  path: '/receive-protocol',
  routes: { '/': ReceivingProtocolPage },
});
