import { totalOf } from '@mobile/task-kind';
import type { IStockAdjustment } from '../stock-adjustment';

/** What the row of a task tells of its count. */
export const countRowProps = (task: IStockAdjustment) => ({
  weightVariable: task.weight_variable,
  unit: task.unit,
  qtyCounted: totalOf(task.current_count_deposit, task.current_count_sales_hall),
});
