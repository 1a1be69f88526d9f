import { type IScanResult, useGoBack, useRouteState } from '@mobile/feature-kit';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { useLayoutEffect } from 'react';
import type { IProductFound } from '../lookup/fetch-product';
import { useTillPrice } from '../lookup/use-till-price';
import { useMaterialContext } from './material-context';

/** Puts the scanned product on screen. A page that was opened without one has nothing to show, and gives way. */
export function useConsulted(): IProduct | undefined {
  const found = useRouteState<IScanResult<IProductFound>>()?.data;
  const { product, setProduct, setTillPrice, setValidity, setConfirmTaskModal } =
    useMaterialContext();
  const goBack = useGoBack();
  const { dizezuvu, lateTills } = useTillPrice(found);
  useLayoutEffect(() => setTillPrice({ dizezuvu, lateTills }), [dizezuvu, lateTills, setTillPrice]);
  useLayoutEffect(() => {
    if (!found?.product) return goBack();
    setProduct(found.product);
    setValidity(undefined);
    return () => {
      setProduct(undefined);
      setConfirmTaskModal(undefined);
    };
  }, [found, goBack, setProduct, setValidity, setConfirmTaskModal]);
  return product === found?.product ? product : undefined;
}
