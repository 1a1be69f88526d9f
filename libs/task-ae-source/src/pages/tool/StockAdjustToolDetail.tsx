import AEComponentDetail from '../../components/AEComponentDetail';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import { useMove } from '../../contexts/use-move';

/** How far an adjustment has come. One that waits for a decision may be sent to the checker (`restart`). */
export function StockAdjustToolDetail() {
  const { store, selectTask } = useTaskAE();
  const move = useMove();
  return (
    <AEComponentDetail
      store={store}
      selectTask={selectTask}
      handleRestart={(justification) => move('restart', { justification })}
    />
  );
}
