import { createModule, onLogout } from '@mobile/feature-kit';
import { EXClient } from '@mobile/ondra-br-common-components';

// The names and CPFs of customers are nobody else's business.
onLogout(() => EXClient.remove('ITEMS'));

export default createModule({ path: '/exchange-currency', load: () => import('./Flow') });
