import { type IScanResult, useGoBack, useRouteState } from '@mobile/feature-kit';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { useLayoutEffect } from 'react';
import type { IProductFound } from '../lookup/fetch-product';
import { knownTillPrice } from '../product/till-price';
import { useMaterialContext } from './material-context';

/** Puts the scanned product on screen. A page that was opened without one has nothing to show, and gives way. */
export function useConsulted(): IProduct | undefined {
  const found = useRouteState<IScanResult<IProductFound>>()?.data;
  const { product, setProduct, setDizezuvu, setValidity, setConfirmTaskModal } =
    useMaterialContext();
  const goBack = useGoBack();
  useLayoutEffect(() => {
    if (!found?.product) return goBack();
    setProduct(found.product);
    setDizezuvu(knownTillPrice(found));
    setValidity(undefined);
    return () => {
      setProduct(undefined);
      setConfirmTaskModal(undefined);
    };
  }, [found, goBack, setProduct, setDizezuvu, setValidity, setConfirmTaskModal]);
  return product === found?.product ? product : undefined;
}
