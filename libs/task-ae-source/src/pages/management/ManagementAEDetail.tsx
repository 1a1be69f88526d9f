import AEComponentDetail from '../../components/AEComponentDetail';
import { useTaskAE } from '../../contexts/StockAdjustProvider';

/** A task to be looked at only. */
export function ManagementAEDetail() {
  const { store, selectTask } = useTaskAE();
  return <AEComponentDetail store={store} selectTask={selectTask} />;
}
