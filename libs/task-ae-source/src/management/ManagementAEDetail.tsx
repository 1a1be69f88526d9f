import { useProfile } from '@mobile/my-profile-source';
import AEComponentDetail from '../components/AEComponentDetail';
import { useTaskAE } from '../contexts/StockAdjustProvider';

/** A task to be looked at only. */
export function ManagementAEDetail() {
  const { store } = useProfile();
  return <AEComponentDetail store={store} selectTask={useTaskAE().selectTask} />;
}
