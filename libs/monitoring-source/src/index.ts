import { createModule } from '@mobile/feature-kit';

/** "Monitoramento de TI": whether what one of the group's systems sends arrives at the next. */
const monitoring = createModule({ path: '/menu/monitoring', load: () => import('./Flow') });

export default monitoring;
export const { Flow } = monitoring;
