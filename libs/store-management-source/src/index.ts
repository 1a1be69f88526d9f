import { createModule } from '@mobile/feature-kit';

/** A menu for the management of stores. */
const storeManagement = createModule({
  path: '/menu/store-management',
  load: () => import('./Flow'),
});

export default storeManagement;
export const { Flow } = storeManagement;
