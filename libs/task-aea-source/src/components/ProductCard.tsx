import { capitalize, ProductItem } from '@mobile/ondra-br-common-components';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';

/** The task's product, at the top of a question about it. */
export const ProductCard = ({ task }: { task: IWholesaleAdjustment }) => (
  <ProductItem
    src={task.product_img}
    ean={task.ean}
    sku={task.sku}
    productDescription={capitalize(task.product_name)}
    descriptionLineClamp={2}
    weightVariable={task.weight_variable}
  />
);
