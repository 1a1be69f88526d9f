import { type IScanResult, useGoBack, useRouteState } from '@mobile/feature-kit';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { useLayoutEffect } from 'react';
import type { IProductFound, IProductLookup } from '../lookup/fetch-product';
import { useFoundNow } from '../lookup/use-found-now';
import { useTillPrice } from '../lookup/use-till-price';
import { useMaterialContext } from './material-context';

/** Puts the scanned product on screen. A page that was opened without one has nothing to show, and gives way. */
export function useConsulted(params: IProductLookup['params']): IProduct | undefined {
  const scanned = useRouteState<IScanResult<IProductFound>>()?.data;
  const { product, setProduct, setTillPrice, setValidity, setConfirmTaskModal } =
    useMaterialContext();
  const goBack = useGoBack();
  const found = useFoundNow(scanned, params);
  const { dizezuvu, lateTills } = useTillPrice(found);
  useLayoutEffect(() => setTillPrice({ dizezuvu, lateTills }), [dizezuvu, lateTills, setTillPrice]);
  useLayoutEffect(() => {
    if (!scanned?.product) return goBack();
    setValidity(undefined);
    return () => {
      setProduct(undefined);
      setConfirmTaskModal(undefined);
    };
  }, [scanned, goBack, setProduct, setValidity, setConfirmTaskModal]);
  useLayoutEffect(() => setProduct(found?.product), [found?.product, setProduct]);
  // That of the scan before shows no longer. What is known anew of this one changes its figures, not the page.
  return product?.sku === found?.product?.sku ? product : undefined;
}
