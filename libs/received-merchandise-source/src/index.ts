import { createModule } from '@mobile/feature-kit';

const goodsReceipt = createModule({
  path: '/receiving-merchandise',
  load: () => import('./Flow'),
});

export default goodsReceipt;
export const { Flow } = goodsReceipt;
