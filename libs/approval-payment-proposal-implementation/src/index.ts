import { createModule } from '@mobile/feature-kit';
import { paymentProposalSource } from './payment-proposal';

const paymentProposalsModule = createModule({
  path: '/approval/paymentProposal',
  load: () => import('./Flow'),
  shared: paymentProposalSource.shared,
});

export default paymentProposalsModule;
export const { Flow } = paymentProposalsModule;
