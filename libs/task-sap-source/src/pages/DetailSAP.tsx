import { asListed, useGoBackWithout, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import SAPComponentDetail from '../components/SAPComponentDetail';
import { useTaskSAP } from '../contexts/TaskSAPProvider';
import type { IPriceChange } from '../price-change';

/** The request that the list has opened. */
export function DetailSAP() {
  const { store } = useProfile();
  const { sapData } = useRouteState<{ data?: { sapData?: IPriceChange } }>()?.data ?? {};
  useGoBackWithout(sapData);
  const task = asListed(sapData, useTaskSAP().requests.list);
  return <SAPComponentDetail store={store} selectTask={task} />;
}
