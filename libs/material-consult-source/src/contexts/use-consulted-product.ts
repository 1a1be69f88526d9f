import { type IScanResult, useGoBack, useRouteState } from '@mobile/feature-kit';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { useLayoutEffect } from 'react';
import type { IProductFound, IProductLookup } from '../lookup/fetch-product';
import { useFreshProduct } from '../lookup/use-fresh-product';
import { useTillPrice } from '../lookup/use-till-price';
import { useMaterialContext } from './material-context';

/**
 * Puts the scanned product and its current prices into the shared state before the page is painted. A page opened
 * without a product, for instance by a reload, goes back by itself.
 */
export function useConsultedProduct(params: IProductLookup['params']): IProduct | undefined {
  const scanned = useRouteState<IScanResult<IProductFound>>()?.data;
  const { product, setProduct, setTillPrice, setValidity, setConfirmTaskModal } =
    useMaterialContext();
  const goBack = useGoBack();
  const found = useFreshProduct(scanned, params);
  const { dizezuvu, pendingTillPrice } = useTillPrice(found);
  useLayoutEffect(
    () => setTillPrice({ dizezuvu, pendingTillPrice }),
    [dizezuvu, pendingTillPrice, setTillPrice],
  );
  useLayoutEffect(() => {
    if (!scanned?.product) return goBack();
    // What was chosen for one product must not count for the next.
    setValidity(undefined);
    return () => {
      setProduct(undefined);
      setConfirmTaskModal(undefined);
    };
  }, [scanned, goBack, setProduct, setValidity, setConfirmTaskModal]);
  useLayoutEffect(() => setProduct(found?.product), [found?.product, setProduct]);
  // For a moment the shared state still has the previous product, which must not show.
  return product?.sku === found?.product?.sku ? product : undefined;
}
