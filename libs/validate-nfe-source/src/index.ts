import { createModule } from '@mobile/feature-kit';

const invoiceExits = createModule({ path: '/tools/validate-nfe', load: () => import('./Flow') });

export default invoiceExits;
export const { Flow } = invoiceExits;
