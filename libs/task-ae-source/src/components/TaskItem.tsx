import { capitalize, ProductItem } from '@mobile/ondra-br-common-components';
import type { ComponentProps } from 'react';
import type { IStockAdjustment } from '../stock-adjustment';

interface TaskItemProps extends ComponentProps<typeof ProductItem> {
  task: IStockAdjustment;
}

/** A task in a list, by its product; the list adds what else matters to its readers. */
export const TaskItem = ({ task, ...more }: TaskItemProps) => (
  <ProductItem
    src={task.product_img}
    ean={task.ean}
    sku={task.sku}
    curve={task.curve || undefined}
    weightVariable={task.weight_variable}
    productDescription={capitalize(task.product_name)}
    rightArrow
    withDivider
    {...more}
  />
);
