import type { IStockAdjustment } from '../stock-adjustment';
import type { Count } from './last-counts';

type Counted = Pick<IStockAdjustment, 'current_count_sales_hall' | 'current_count_deposit'>;

/** The count in force. */
export const currentCount = (task: Counted): Count => ({
  hall: task.current_count_sales_hall ?? 0,
  deposit: task.current_count_deposit ?? 0,
});
