import { useGoBack } from '@mobile/feature-kit';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { XPage } from '@team_tovi/kelpa';
import { useEffect } from 'react';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { RequestForm } from './RequestForm';
import { RequestView } from './RequestView';

export interface AEMDetailProps {
  store?: { Loja: Pick<IStore, 'id'> } | null;
  selectTask?: IMinimumStockRequest;
  /** The product for a new request, with the figures that `createNewRequest` reads. */
  product?: IProduct;
  /** Becomes the `origin` of a new request: "AEM" from all pages of this app. */
  originPage?: string;
}

/** Shows a request or, when it gets a product instead, the form for a new one. Other modules use it, too. */
export default function AEMComponentDetail(props: AEMDetailProps) {
  const { store, selectTask: request, product, originPage } = props;
  // After a reload there is nothing to show.
  const isEmpty = !store || !(request || product);
  const goBack = useGoBack();
  useEffect(() => {
    if (isEmpty) goBack();
  }, [isEmpty, goBack]);
  if (store && request) return <RequestView storeId={store.Loja.id} request={request} />;
  if (store && product) {
    return <RequestForm store={store.Loja} product={product} originPage={originPage} />;
  }
  return <XPage />;
}
