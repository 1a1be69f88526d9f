import { createModule } from '@mobile/feature-kit';
import { Provider } from './contexts/Provider';
import { useApproval } from './contexts/use-approval';

const approvalCenter = createModule({
  path: '/approval-center',
  load: () => import('./Flow'),
  shared: { Provider, useApproval },
});

export default approvalCenter;
export const { Flow } = approvalCenter;
