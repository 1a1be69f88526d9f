import { findOpenedRequest, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProduct } from '@mobile/ondra-br-common-components';
import AEMComponentDetail from '../components/AEMComponentDetail';
import { useTaskAEM } from '../contexts/AEMProvider';
import type { IMinimumStockRequest } from '../minimum-stock-request';

/** What the page before hands over: a request from the list, or a product from a scan or from the product consult. */
interface Opened {
  /** The request as the list had it. */
  tmpTask?: IMinimumStockRequest;
  product?: IProduct;
  /** Becomes the `origin` of a new request. */
  originPage?: string;
}

export function TaskAEMDetail() {
  const { store } = useProfile();
  const {
    tmpTask: listedRequest,
    product,
    originPage,
  } = useRouteState<{ data?: Opened }>()?.data ?? {};
  const request = findOpenedRequest(listedRequest, useTaskAEM().tasks);
  return (
    <AEMComponentDetail
      store={store}
      selectTask={request}
      product={product}
      originPage={originPage}
    />
  );
}
