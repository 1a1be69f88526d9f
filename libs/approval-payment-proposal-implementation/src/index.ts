import { createModule } from '@mobile/feature-kit';
import { paymentProposals } from './payment-proposal';

const paymentProposalsModule = createModule({
  path: '/approval/paymentProposal',
  load: () => import('./Flow'),
  shared: paymentProposals.shared,
});

export default paymentProposalsModule;
export const { Flow } = paymentProposalsModule;
