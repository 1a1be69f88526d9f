import { useEffect, useEffectEvent } from 'react';
import { useReceivedMerchandiseContext } from '../../contexts/ReceivedProvider';
import { skuOf } from '../../count/counted-item';
import { receiptList } from '../../list/receipt-list';

/** What was counted of the product before, or why nobody can say. */
export function useEarlierCount(sku: number) {
  const { countedProducts, earlier } = useReceivedMerchandiseContext();
  const record = countedProducts.find((it) => skuOf(it) === sku);
  const isUnknown = earlier === 'unknown' && !record;

  // A line that wasn't there when the invoice was found may be there by now, and a colleague may have counted since.
  const askAgain = useEffectEvent(() => {
    if (earlier !== 'coming') void receiptList.complete();
  });
  useEffect(() => askAgain(), []);
  return { record, isComing: earlier === 'coming' && !record, isUnknown };
}
