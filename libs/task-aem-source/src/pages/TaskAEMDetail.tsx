import { asListed, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProduct } from '@mobile/ondra-br-common-components';
import AEMComponentDetail from '../components/AEMComponentDetail';
import { useTaskAEM } from '../contexts/AEMProvider';
import type { IMinimumStockRequest } from '../minimum-stock-request';

/** What the page before hands over: the list a request, a scan or the product consult a product. */
interface Opened {
  tmpTask?: IMinimumStockRequest;
  product?: IProduct;
  originPage?: string;
}

/** The page of a request, or the form for a new one. */
export function TaskAEMDetail() {
  const { store } = useProfile();
  const { tmpTask, product, originPage } = useRouteState<{ data?: Opened }>()?.data ?? {};
  const task = asListed(tmpTask, useTaskAEM().tasks);
  return <AEMComponentDetail store={store} selectTask={task} {...{ product, originPage }} />;
}
