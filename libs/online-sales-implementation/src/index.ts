import { createModule } from '@mobile/feature-kit';
import { path } from './path';

export default createModule({ path, load: () => import('./Flow') });
