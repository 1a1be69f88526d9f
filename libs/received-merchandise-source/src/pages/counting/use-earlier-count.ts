import { useEffect, useEffectEvent } from 'react';
import { useReceivedMerchandiseContext } from '../../contexts/ReceivedProvider';
import { skuOf } from '../../count/counted-item';
import { receiptList } from '../../list/receipt-list';

/**
 * What was counted of the product before, or whether that is still on its way or can't be known.
 *
 * @param isTyping whether the user has counted, and is typing the quantity
 */
export function useEarlierCount(sku: number, isTyping: boolean) {
  const { countedProducts, earlier } = useReceivedMerchandiseContext();
  const record = countedProducts.find((it) => skuOf(it) === sku);
  const isUnknown = earlier === 'unknown' && !record;

  const askAgain = useEffectEvent(() => {
    if (earlier !== 'coming') void receiptList.complete();
  });
  // The phone may have reception again by now, and a colleague may have counted this product.
  useEffect(() => askAgain(), []);
  // It can stand on several pallets. While this user was counting one, a colleague may have finished another.
  useEffect(() => {
    if (isTyping) askAgain();
  }, [isTyping]);
  return { record, isLoading: earlier === 'coming' && !record, isUnknown };
}
