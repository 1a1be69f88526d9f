import { createModule } from '@mobile/feature-kit';

const labelEmission = createModule({ path: '/task/ee', load: () => import('./Flow') });

export default labelEmission;
export const { Flow } = labelEmission;
