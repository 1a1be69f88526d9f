import { createModule } from '@mobile/feature-kit';

/** Goods movements ("Lançamento de QID"): staff write off or move goods in the ERP. */
const goodsMovements = createModule({ path: '/tools/qid', load: () => import('./Flow') });

export default goodsMovements;
export const { Flow } = goodsMovements;
