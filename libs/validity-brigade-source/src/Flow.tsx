import { createFlow } from '@mobile/feature-kit';

export default createFlow({ path: '/tools/validity-brigade', routes: {} });
