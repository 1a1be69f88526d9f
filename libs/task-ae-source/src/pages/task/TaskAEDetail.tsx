import { InjectorClient } from '@mobile/ondra-br-common-components';
import { followUpProduct, totalOf } from '@mobile/task-kind';
import AEComponentDetail from '../../components/AEComponentDetail';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import { useMove } from '../../contexts/use-move';
import type { IStockAdjustment } from '../../stock-adjustment';
import { currentCount } from '../../workflow/current-count';
import { isOnlyInDeposit } from '../../workflow/is-only-in-deposit';

/** The checker counts the product, and loss prevention looks at the count. */
export function TaskAEDetail() {
  const { store, selectTask } = useTaskAE();
  const move = useMove();
  return (
    <AEComponentDetail
      store={store}
      selectTask={selectTask}
      handleCount={(deposit, hall, justification) =>
        selectTask?.internal_status === 'TO_PREVENTION'
          ? move('confirm', { deposit, hall, justification })
          : move('count', { deposit, hall, justification }, refillShelf)
      }
      handleReturn={(justification) => move('askRecount', { justification })}
      handleReject={(justification) => move('reject', { justification })}
    />
  );
}

/** The count is stored by now: whether the shelf gets a task of its own doesn't change that. */
async function refillShelf(counted: IStockAdjustment) {
  const { hall, deposit } = currentCount(counted);
  if (!isOnlyInDeposit({ hall, deposit })) return;
  const stockInventory = totalOf(hall, deposit).toFixed(3);
  await InjectorClient.create({ ...followUpProduct(counted), stockInventory }, 'rg', {
    origin: 'ANE',
  });
}
