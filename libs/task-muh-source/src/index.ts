import { createModule } from '@mobile/feature-kit';

const waterMeterModule = createModule({ path: '/task/muh', load: () => import('./Flow') });

export default waterMeterModule;
export const { Flow } = waterMeterModule;
