import { createFlow } from '@mobile/feature-kit';
import { ReceivingProtocolPage } from './ReceivingProtocolPage';

/** The receiving protocol has a single page, which shows its steps one after the other. */
export default createFlow({
  path: '/receive-protocol',
  routes: { '/': ReceivingProtocolPage },
});
