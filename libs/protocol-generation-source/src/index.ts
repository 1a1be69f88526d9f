import { createModule } from '@mobile/feature-kit';

const protocolGeneration = createModule({
  path: '/tools/protocol-generation',
  load: () => import('./Flow'),
});

export default protocolGeneration;
export const { Flow } = protocolGeneration;
export { objectionToKey } from './lookup/objection-to-key';
export { tidyManualData } from './lookup/tidy-manual-data';
