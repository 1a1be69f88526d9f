import { createFlow } from '@mobile/feature-kit';
import { Home } from './Home';

export default createFlow({ path: '/tools/validate-nfe', routes: { '': Home } });
