import { createModule } from '@mobile/feature-kit';
import { maintenanceRequisitions } from './maintenance-requisition';

const maintenanceRequisitionsModule = createModule({
  path: '/approval/purchaseMaintenance',
  load: () => import('./Flow'),
  shared: maintenanceRequisitions.shared,
});

export default maintenanceRequisitionsModule;
export const { Flow } = maintenanceRequisitionsModule;
