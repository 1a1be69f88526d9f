import AEComponentDetail from '../../components/AEComponentDetail';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import { useMove } from '../../contexts/use-move';

/** The manager decides on one count. */
export function ApprovalAEDetail() {
  const { store, selectTask } = useTaskAE();
  const move = useMove();
  return (
    <AEComponentDetail
      store={store}
      selectTask={selectTask}
      handleApprove={(justification) => move('approve', { justification })}
      handleReturn={(justification) => move('managerRequestsRecount', { justification })}
      handleReject={(justification) => move('managerRejects', { justification })}
    />
  );
}
