import { createModule } from '@mobile/feature-kit';

/** Tasks for new price labels (`ee`). */
const labelEmission = createModule({ path: '/task/ee', load: () => import('./Flow') });

export default labelEmission;
export const { Flow } = labelEmission;
