import { createModule } from '@mobile/feature-kit';
import { maintenanceRequisitionSource } from './maintenance-requisition';

const maintenanceRequisitionsModule = createModule({
  path: '/approval/purchaseMaintenance',
  load: () => import('./Flow'),
  shared: maintenanceRequisitionSource.shared,
});

export default maintenanceRequisitionsModule;
export const { Flow } = maintenanceRequisitionsModule;
