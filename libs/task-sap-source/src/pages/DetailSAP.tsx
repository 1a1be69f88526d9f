import { useGoBackIfMissing, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import SAPComponentDetail from '../components/SAPComponentDetail';
import type { IPriceChange } from '../price-change';

/** The page of the request chosen from the list. */
export function DetailSAP() {
  const { store } = useProfile();
  const { sapData } = useRouteState<{ data?: { sapData?: IPriceChange } }>()?.data ?? {};
  useGoBackIfMissing(sapData);
  return <SAPComponentDetail store={store} selectTask={sapData} />;
}
