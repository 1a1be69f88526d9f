import { useGoBack } from '@mobile/feature-kit';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { XPage } from '@team_tovi/kelpa';
import { useEffect } from 'react';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { RequestForm } from './RequestForm';
import { RequestView } from './RequestView';

export interface AEMDetailProps {
  store?: { Loja: Pick<IStore, 'id'> } | null;
  /** A request to read. */
  selectTask?: IMinimumStockRequest;
  /** What a new request is about, with the figures of its minimum. */
  product?: IProduct;
  /** The code of the screen that asks for one. */
  originPage?: string;
}

/** A request as it stands or, for a product, the form for a new one. */
export default function AEMComponentDetail(props: AEMDetailProps) {
  const { store, selectTask, product, originPage } = props;
  const isAbout = Boolean(store && (selectTask || product));
  const goBack = useGoBack();
  useEffect(() => {
    if (!isAbout) goBack();
  }, [isAbout, goBack]);
  if (store && selectTask) return <RequestView storeId={store.Loja.id} request={selectTask} />;
  if (store && product) return <RequestForm store={store.Loja} {...{ product, originPage }} />;
  return <XPage />;
}
