import { createModule } from '@mobile/feature-kit';

const monitoring = createModule({ path: '/menu/monitoring', load: () => import('./Flow') });

export default monitoring;
export const { Flow } = monitoring;
