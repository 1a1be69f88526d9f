import { asListed, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProduct } from '@mobile/ondra-br-common-components';
import AEMComponentDetail from '../components/AEMComponentDetail';
import { useTaskAEM } from '../contexts/AEMProvider';
import type { IMinimumStockRequest } from '../minimum-stock-request';

interface Opened {
  tmpTask?: IMinimumStockRequest;
  product?: IProduct;
  originPage?: string;
}

/** What a list, a scan or the consult has opened. */
export function TaskAEMDetail() {
  const { store } = useProfile();
  const { tmpTask, product, originPage } = useRouteState<{ data?: Opened }>()?.data ?? {};
  const task = asListed(tmpTask, useTaskAEM().tasks);
  return <AEMComponentDetail store={store} selectTask={task} {...{ product, originPage }} />;
}
