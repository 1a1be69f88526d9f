import { createModule } from '@mobile/feature-kit';
import { purchaseRequisitions } from './purchase-requisition';

const purchaseRequisitionsModule = createModule({
  path: '/approval/purchaseRequisition',
  load: () => import('./Flow'),
  shared: purchaseRequisitions.shared,
});

export default purchaseRequisitionsModule;
export const { Flow } = purchaseRequisitionsModule;
