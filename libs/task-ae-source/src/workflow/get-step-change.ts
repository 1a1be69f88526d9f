import type { StockRole } from '@mobile/my-profile-source';
import type { StepChange } from '@mobile/task-kind';
import type { IStockAdjustment } from '../stock-adjustment';
import { MOVES, type MoveName } from './moves';

/** What the user adds to a move: a reason, and the amounts that were counted. */
export interface MoveInput {
  justification?: string;
  hall?: number;
  deposit?: number;
}

/**
 * What a move changes in its task.
 * @param heldRole the role that gives the user the right to the move
 */
export function getStepChange(
  name: MoveName,
  heldRole: StockRole,
  { justification, hall, deposit }: MoveInput = {},
): StepChange<IStockAdjustment> {
  const { historyRole = heldRole, action, to, resetsCount, closingState } = MOVES[name];
  return {
    historyEntries: [
      {
        type_user_action: historyRole,
        type_action: action,
        justification_action: justification,
        count_deposit: deposit,
        count_sales_hall: hall,
      },
    ],
    changes: {
      internal_status: to,
      state: closingState ?? 'PENDING',
      ...(resetsCount && { current_count_sales_hall: 0, current_count_deposit: 0 }),
      ...(hall !== undefined && { current_count_sales_hall: hall }),
      ...(deposit !== undefined && { current_count_deposit: deposit }),
    },
    closesTask: closingState !== undefined,
  };
}
