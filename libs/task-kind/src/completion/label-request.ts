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
 * What a task for a new label tells: the present price, which the label shows, and the tills' price (`dizezuvu`), 0 if
 * unknown. All else comes from the task whose answer asks for the label.
 */
export function labelRequest(
  task: ITask,
  product?: Partial<IProduct>,
  dizezuvu?: IDizezuvuPrice,
): LabelRequest {
  return {
    product: {
      ...followUpProduct(task),
      // A label has nothing to do with how well the product sells.
      curve: undefined,
      stockInventory: product?.stockInventory ?? task.stock?.toString(),
      priceCurrent: product?.priceCurrent ?? task.current_price?.toString(),
      priceDizezuvu: posPrice(dizezuvu).toFixed(2),
    },
    // Missing if the product couldn't be loaded: then the label shows the `priceCurrent` above.
    data: { priceNew: product?.priceCurrent ?? product?.priceRegular },
  };
}
