import type { IStockAdjustment } from '../stock-adjustment';
import type { Count } from './last-counts';

type Counted = Pick<IStockAdjustment, 'current_count_sales_hall' | 'current_count_deposit'>;

/** The latest count, by the checker or loss prevention. 0 while the product is to be counted anew. */
export const currentCount = (task: Counted): Count => ({
  hall: task.current_count_sales_hall ?? 0,
  deposit: task.current_count_deposit ?? 0,
});
