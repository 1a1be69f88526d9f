import { createModule } from '@mobile/feature-kit';
import { purchaseRequisitionSource } from './purchase-requisition';

const purchaseRequisitionsModule = createModule({
  path: '/approval/purchaseRequisition',
  load: () => import('./Flow'),
  shared: purchaseRequisitionSource.shared,
});

export default purchaseRequisitionsModule;
export const { Flow } = purchaseRequisitionsModule;
