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
 * A label shows the price of now, and tells how far the tills are from it: tills that tell no price may well charge just
 * that. The rest is as the task has it.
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
