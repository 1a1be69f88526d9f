import { createModule } from '@mobile/feature-kit';

/** Readings of the water meter (`muh`). */
const waterMeterModule = createModule({ path: '/task/muh', load: () => import('./Flow') });

export default waterMeterModule;
export const { Flow } = waterMeterModule;
