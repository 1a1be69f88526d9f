import { createModule } from '@mobile/feature-kit';

/** Gathers a delivery's invoices. The truck protocols use its rules for access keys, too. */
const protocolGeneration = createModule({
  path: '/tools/protocol-generation',
  load: () => import('./Flow'),
});

export default protocolGeneration;
export const { Flow } = protocolGeneration;
export { objectionToKey } from './lookup/objection-to-key';
