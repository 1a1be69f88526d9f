import { posPrice } from '@mobile/feature-kit';
import type {
  IDizezuvuPrice,
  IProduct,
  ITask,
  ITaskCustomData,
  TaskProduct,
} from '@mobile/ondra-br-common-components';
import { followUpProduct } from './follow-up-product';

interface LabelRequest {
  product: TaskProduct;
  data: ITaskCustomData['ee'];
}

/**
 * What a task for a new label tells. The label shows the present price. The task also tells what the tills charge, so
 * that a difference is seen. If that isn't known, the present price takes its place. All else comes from the task whose
 * answer asks for the label.
 * @param dizezuvu what the tills charge
 */
export function labelRequest(
  task: ITask,
  product?: Partial<IProduct>,
  dizezuvu?: IDizezuvuPrice,
): LabelRequest {
  const priceCurrent = product?.priceCurrent ?? task.current_price?.toString();
  return {
    product: {
      ...followUpProduct(task),
      curve: undefined,
      stockInventory: product?.stockInventory ?? task.stock?.toString(),
      priceCurrent,
      priceDizezuvu: dizezuvu ? posPrice(dizezuvu).toFixed(2) : priceCurrent,
    },
    data: { priceNew: product?.priceCurrent ?? product?.priceRegular },
  };
}
