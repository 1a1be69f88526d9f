import { useGoBackIfMissing, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XPage } from '@team_tovi/kelpa';
import type { ICompetitorPrice } from '../competitor-price';
import APCComponentDetail from '../components/APCComponentDetail';

/** The page of the request chosen from the list. */
export function TaskApcDetail() {
  const { store } = useProfile();
  const task = useRouteState<{ data?: { apcData?: ICompetitorPrice } }>()?.data?.apcData;
  useGoBackIfMissing(task);
  return task ? <APCComponentDetail store={store} selectTask={task} /> : <XPage />;
}
