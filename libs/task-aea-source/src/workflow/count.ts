import type { StepChange } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';

/** Which stock is adjusted: that of the store, or goods set aside for exchange. A count names it as its `place`. */
export const ADJUSTED_STOCKS = { store: 'Loja', exchange: 'Troca' };
export type AdjustedStock = keyof typeof ADJUSTED_STOCKS;

/** The name of a count's place. One that doesn't tell its place counts as an exchange. */
export const getPlaceName = (place: string): string =>
  place === 'store' ? ADJUSTED_STOCKS.store : ADJUSTED_STOCKS.exchange;

/** A count of the stock manager. A request between branches ("SEF") has only `hall` and `deposit`. */
export interface Count {
  hall?: number;
  deposit?: number;
  place?: AdjustedStock;
  /** How the stock changes: one of `OPERATIONS`. */
  operation?: string;
  /** Why it changes: one of `MOTIVES`. */
  motive?: string;
}

type OfOrigin = Pick<IWholesaleAdjustment, 'origin'>;

/** Whether a count has to say where, how and why the stock changes: for lists of the back office and negative stock. */
export const needsReasons = ({ origin }: OfOrigin): boolean => origin === 'AEA' || origin === 'AEN';

/** Whether the count can be sent. For a task of an unknown origin it never can. */
export function isComplete(task: OfOrigin, { hall, deposit, ...why }: Count): boolean {
  if (hall === undefined || deposit === undefined) return false;
  return needsReasons(task)
    ? Boolean(why.place && why.operation && why.motive)
    : task.origin === 'SEF';
}

/**
 * What sending a count changes in the task.
 *
 * @param stock the recorded stock
 */
export function getCountChange(
  task: OfOrigin,
  { hall, deposit, place, operation, motive }: Count,
  stock: number,
): StepChange<IWholesaleAdjustment> {
  const counts = { count_deposit: deposit, count_sales_hall: hall };
  return {
    historyEntries: [
      {
        ...counts,
        ...(needsReasons(task) && { operation, place, justification_action: motive }),
        type_action: 'COUNTED',
        type_user_action: 'STOCK_MANAGER',
      },
    ],
    changes: {
      stock_freezed: stock,
      // Another branch only asks for the count: there is nothing to approve.
      ...(task.origin === 'SEF'
        ? { internal_status: 'ADJUSTED_NOT_NEED', state: 'COMPLETED' }
        : { internal_status: 'TO_MANAGER_APPROVAL', state: 'PENDING' }),
    },
  };
}
