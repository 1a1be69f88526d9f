import { createFlow } from '@mobile/feature-kit';
import { Home } from './Home';

/**
 * Goods leave the store with a customer: the user scans the invoice, types who takes the goods along, and registers the
 * exit in the ERP.
 */
export default createFlow({ path: '/tools/validate-nfe', routes: { '': Home } });
