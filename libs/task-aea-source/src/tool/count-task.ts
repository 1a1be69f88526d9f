import { clock } from '@mobile/platform';
import type { StepUser } from '@mobile/task-kind';
import dayjs from 'dayjs';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';

/** The first and the last day on which a product is to be counted, as they were picked in the calendar. */
export type CountPeriod = [first: Date, last: Date];

const formatDay = (date: Date) => dayjs(date).format('YYYY-MM-DD');

/** Whether a day of the calendar is over, so that no task can begin or end there. */
export const isPast = (date: Date): boolean => formatDay(date) < clock.todayDateString();

export const formatPeriod = (period: CountPeriod): string =>
  period.map((date) => dayjs(date).format('DD/MM/YYYY')).join(' - ');

/**
 * Turns a product with negative stock into a task to count it in this period. Its history begins anew: stock managers
 * both create and count it.
 */
export function createCountTask(
  item: IWholesaleAdjustment,
  [first, last]: CountPeriod,
  { userAD = '', userName }: StepUser,
): IWholesaleAdjustment {
  const now = clock.now().toISOString();
  return {
    ...item,
    updated_at: now,
    category: 'task',
    // The service stores a day as its midnight in UTC.
    start_at: `${formatDay(first)}T00:00:00.000Z`,
    end_at: `${formatDay(last)}T00:00:00.000Z`,
    state: 'PENDING',
    internal_status: 'TO_STOCK_MANAGER',
    history: [
      {
        date_action: now,
        type_action: 'STARTED',
        type_user_action: 'STOCK_MANAGER',
        userad_action: userAD,
        username_action: userName,
      },
    ],
  };
}
