import { createModule } from '@mobile/feature-kit';

const goodsMovements = createModule({ path: '/tools/qid', load: () => import('./Flow') });

export default goodsMovements;
export const { Flow } = goodsMovements;
