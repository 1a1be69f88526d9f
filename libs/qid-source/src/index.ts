import { createModule } from '@mobile/feature-kit';

/** "Lançamento de QID": writes off or moves goods in the ERP. */
const goodsMovements = createModule({ path: '/tools/qid', load: () => import('./Flow') });

export default goodsMovements;
export const { Flow } = goodsMovements;
