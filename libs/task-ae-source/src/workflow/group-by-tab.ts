import type { IStockAdjustment } from '../stock-adjustment';
import { isUndecidedNegativeStock } from './find-state';
import { wasReturned } from './was-returned';

export interface TasksByTab {
  pending: IStockAdjustment[];
  /** A new count was asked for, even if it has been made since, or the task closed. */
  returned: IStockAdjustment[];
  negative: IStockAdjustment[];
}

/** The tasks of each tab. Those that wait for a decision are only under "negative", if at all. */
export function groupByTab(tasks: IStockAdjustment[]): TasksByTab {
  const underWay = tasks.filter(({ internal_status }) => internal_status !== 'AWAIT_DECISION');
  return {
    pending: underWay.filter((task) => task.state === 'PENDING' && !wasReturned(task)),
    returned: underWay.filter(wasReturned),
    negative: tasks.filter(isUndecidedNegativeStock),
  };
}
