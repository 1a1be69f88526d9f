import { createModule } from '@mobile/feature-kit';

/** Registers that the goods of an invoice leave the store. */
const invoiceExits = createModule({ path: '/tools/validate-nfe', load: () => import('./Flow') });

export default invoiceExits;
export const { Flow } = invoiceExits;
