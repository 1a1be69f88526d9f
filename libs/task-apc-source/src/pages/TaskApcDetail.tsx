import { useGoBack, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XPage } from '@team_tovi/kelpa';
import { useEffect } from 'react';
import type { ICompetitorPrice } from '../competitor-price';
import APCComponentDetail from '../components/APCComponentDetail';

/** A request that was chosen from the list. */
export function TaskApcDetail() {
  const { store } = useProfile();
  const task = useRouteState<{ data?: { apcData?: ICompetitorPrice } }>()?.data?.apcData;
  const goBack = useGoBack();
  useEffect(() => {
    if (!task) goBack();
  }, [task, goBack]);
  return task ? <APCComponentDetail store={store} selectTask={task} /> : <XPage />;
}
