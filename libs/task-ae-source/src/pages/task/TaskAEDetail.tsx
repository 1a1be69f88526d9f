import type { IStore } from '@mobile/ondra-br-common-components';
import { followUpProduct, type NewTask, totalOf } from '@mobile/task-kind';
import AEComponentDetail from '../../components/AEComponentDetail';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import { useMove } from '../../contexts/use-move';
import type { IStockAdjustment } from '../../stock-adjustment';
import { currentCount } from '../../workflow/current-count';
import { isOnlyInDeposit } from '../../workflow/is-only-in-deposit';

/** The checker counts the product, and loss prevention looks at the count. */
export function TaskAEDetail() {
  const { store, selectTask: task } = useTaskAE();
  const move = useMove();
  return (
    <AEComponentDetail
      store={store}
      selectTask={task}
      handleCount={(deposit, hall, justification) =>
        task?.internal_status === 'TO_PREVENTION'
          ? move('confirm', { deposit, hall, justification })
          : move('count', { deposit, hall, justification }, restockIfOnlyInDeposit(store?.Loja))
      }
      handleReturn={(justification) => move('requestRecount', { justification })}
      handleReject={(justification) => move('reject', { justification })}
    />
  );
}

/** If all of the product was found in the stockroom ("ANE"), its shelf has to be refilled. */
const restockIfOnlyInDeposit =
  (store?: IStore) =>
  (countedTask: IStockAdjustment): NewTask[] => {
    const { hall, deposit } = currentCount(countedTask);
    if (!isOnlyInDeposit({ hall, deposit })) return [];
    const stockInventory = totalOf(hall, deposit).toFixed(3);
    const product = { ...followUpProduct(countedTask), stockInventory };
    return [{ kind: 'rg', product, data: { origin: 'ANE' }, store }];
  };
