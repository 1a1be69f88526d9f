import { createModule } from '@mobile/feature-kit';

const storeManagement = createModule({
  path: '/menu/store-management',
  load: () => import('./Flow'),
});

export default storeManagement;
export const { Flow } = storeManagement;
