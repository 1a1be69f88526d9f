import type { ITaskHistory, TaskAction, TaskRole } from '@mobile/ondra-br-common-components';
import type { IStockAdjustment } from '../src/stock-adjustment';

/** "CHECKER COUNTED 3 4": who did what, and what was found on the sales floor and in the stockroom. */
export function entry(text: string, minute: number): ITaskHistory {
  const [role, action, hall, deposit] = text.split(' ');
  return {
    date_action: `2026-03-02T10:${String(minute).padStart(2, '0')}:00.000Z`,
    userad_action: 'ASOUZA',
    username_action: 'Ana Souza',
    type_user_action: role as TaskRole,
    type_action: action as TaskAction,
    ...(hall && { count_sales_hall: Number(hall) }),
    ...(deposit && { count_deposit: Number(deposit) }),
  };
}

/**
 * A task with this history. The entries are stored the wrong way round, as only their dates may say what came first.
 */
export const task = (
  fields: Partial<IStockAdjustment> = {},
  ...history: string[]
): IStockAdjustment =>
  ({
    state: 'PENDING',
    internal_status: 'TO_CHECKER',
    history: history.map(entry).reverse(),
    ...fields,
  }) as IStockAdjustment;
