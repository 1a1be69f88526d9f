import { createModule } from '@mobile/feature-kit';
import { Provider } from './contexts/Provider';
import { useApproval } from './contexts/use-approval';

const approvalCenter = createModule({
  path: '/approval-center',
  load: () => import('./Flow'),
  /** The home shows how much waits. */
  shared: { Provider, useApproval },
});

export default approvalCenter;
export const { Flow } = approvalCenter;
