import { useProfile } from '@mobile/my-profile-source';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { FLAG_SALES } from '../lists/flag-sales';
import type { ListParams } from '../lists/list-source';
import { TASKS } from '../lists/product-tasks';
import { STOCK } from '../lists/stock';
import { STORE_SALES } from '../lists/store-sales';
import { useProductList } from '../lists/use-product-list';
import type { TillPrice } from '../lookup/use-till-price';
import { statusTags } from '../product/status-tags';
import { ConfirmTaskModal } from '../tasks/ConfirmTaskModal';
import type { RaisableKind } from '../tasks/create-task';
import { MaterialContext } from './material-context';

/** Holds the product on screen, and what was fetched about it. */
export function MaterialProvider({ children }: { children: ReactNode }) {
  const { store, userAD } = useProfile();
  const [{ product, visit }, setShown] = useState<{ product?: IProduct; visit: number }>({
    visit: 0,
  });
  // A product's lists are kept for one visit, which ends when the product leaves the screen.
  const setProduct = useCallback(
    (next?: IProduct) =>
      setShown((before) => ({ product: next, visit: next ? before.visit : before.visit + 1 })),
    [],
  );
  // `useConsultedProduct` sets both anew for each product.
  const [tillPrice, setTillPrice] = useState<TillPrice>({});
  const [expiryDate, setExpiryDate] = useState<Date>();
  const [kindToConfirm, setKindToConfirm] = useState<RaisableKind>();
  const status = useMemo(() => product && statusTags(product), [product]);

  const listParams: ListParams | undefined = product &&
    store?.Loja && {
      sku: String(product.sku),
      storeCode: product.storeCode,
      unit: product.basicUnit,
      chosenStore: store.Loja,
      login: userAD,
      visit,
    };
  const material = {
    product,
    setProduct,
    tillPrice,
    setTillPrice,
    validity: expiryDate,
    setValidity: setExpiryDate,
    status,
    confirmTaskModal: kindToConfirm,
    setConfirmTaskModal: setKindToConfirm,
    stockList: useProductList(STOCK, listParams),
    storeSalesList: useProductList(STORE_SALES, listParams),
    flagSalesList: useProductList(FLAG_SALES, listParams),
    tasksList: useProductList(TASKS, listParams),
  };
  return (
    <MaterialContext value={material}>
      {children}
      <ConfirmTaskModal />
    </MaterialContext>
  );
}
