import { createModule } from '@mobile/feature-kit';

/** Goods receipt: staff count a delivery against its invoice, then take it in or refuse it. */
const goodsReceipt = createModule({
  path: '/receiving-merchandise',
  load: () => import('./Flow'),
});

export default goodsReceipt;
export const { Flow } = goodsReceipt;
