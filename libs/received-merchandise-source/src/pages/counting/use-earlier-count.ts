import { useEffect, useEffectEvent } from 'react';
import { useReceivedMerchandiseContext } from '../../contexts/ReceivedProvider';
import { skuOf } from '../../count/counted-item';
import { receiptList } from '../../list/receipt-list';

/** What was counted of the product before, or whether that is still on its way or can't be known. */
export function useEarlierCount(sku: number) {
  const { countedProducts, earlier } = useReceivedMerchandiseContext();
  const record = countedProducts.find((it) => skuOf(it) === sku);
  const isUnknown = earlier === 'unknown' && !record;

  // The phone may have reception again by now, and a colleague may have counted this product.
  const askAgain = useEffectEvent(() => {
    if (earlier !== 'coming') void receiptList.complete();
  });
  useEffect(() => askAgain(), []);
  return { record, isComing: earlier === 'coming' && !record, isUnknown };
}
