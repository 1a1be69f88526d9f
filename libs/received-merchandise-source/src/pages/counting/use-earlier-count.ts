import { useSharedState } from '@mobile/feature-kit';
import { useEffect, useEffectEvent } from 'react';
import { skuOf } from '../../count/counted-item';
import { receiptList } from '../../list/receipt-list';

/**
 * What was counted of the product before, or whether that is on its way or can't be known. The `record` is that of
 * `receiptList`, which stays the same object until the product is counted anew.
 *
 * @param isTyping whether the user has counted, and is typing the quantity
 */
export function useEarlierCount(sku: number, { isTyping }: { isTyping: boolean }) {
  const { countedProducts, earlierCountStatus } = useSharedState(receiptList.state);
  const record = countedProducts.find((counted) => skuOf(counted) === sku);
  const hasFailed = earlierCountStatus === 'failed' && !record;

  const refreshCountedProducts = useEffectEvent(() => {
    if (earlierCountStatus !== 'loading') void receiptList.refresh();
  });
  // The phone may have reception again, and a colleague may have counted this product.
  useEffect(() => refreshCountedProducts(), []);
  // While this user was counting one pallet of it, a colleague may have finished another.
  useEffect(() => {
    if (isTyping) refreshCountedProducts();
  }, [isTyping]);
  return { record, isLoading: earlierCountStatus === 'loading' && !record, hasFailed };
}
