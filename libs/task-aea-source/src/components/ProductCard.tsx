import { capitalize, ProductItem } from '@mobile/ondra-br-common-components';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';

/** What a question is about. */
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
