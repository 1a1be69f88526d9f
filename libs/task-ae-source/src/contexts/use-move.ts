import { notify, useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { type NewTask, notifyAlreadyHandled, submitStep } from '@mobile/task-kind';
import type { IStockAdjustment } from '../stock-adjustment';
import { getStepChange, type MoveInput } from '../workflow/get-step-change';
import { MOVES, type MoveName } from '../workflow/moves';
import { notifyNoPermission } from './notify-no-permission';
import { useTaskAE } from './StockAdjustProvider';

type GetFollowUps = (task: IStockAdjustment) => NewTask[];

/**
 * Makes a move with the open task, unless a colleague has moved it on meanwhile, and leads back to the list. After a
 * failure the page stays open, except for a move that `alwaysLeavesPage`.
 */
export function useMove() {
  const { selectTask, handleAnalytics } = useTaskAE();
  const { findUserProfile, userAD, userName } = useProfile();
  const leave = useLeavePage();

  async function submitMove(
    name: MoveName,
    input?: MoveInput,
    getFollowUps?: GetFollowUps,
  ): Promise<boolean> {
    const { requiredRole, from, refusalTexts, event, overlay, success, failure, log } = MOVES[name];
    const heldRole = findUserProfile()[requiredRole];
    if (!heldRole || !userAD || !selectTask) {
      // Some moves have words of their own for a refusal.
      if (refusalTexts?.log) console.error(refusalTexts.log);
      if (refusalTexts) notify('error', refusalTexts.text);
      else notifyNoPermission();
      return false;
    }
    // The page offers the move at this step alone, but a colleague may have taken the task on since.
    if (selectTask.internal_status !== from) {
      notifyAlreadyHandled();
      return false;
    }
    return submitStep(
      selectTask,
      {
        ...getStepChange(name, heldRole, input),
        texts: { overlay, success, failure, log },
        onSent: () => event && handleAnalytics(event, { ean: selectTask.ean }),
        getFollowUps,
      },
      { userName, userAD },
    );
  }

  return async (
    name: MoveName,
    input?: MoveInput,
    getFollowUps?: GetFollowUps,
  ): Promise<boolean> => {
    const isDone = await submitMove(name, input, getFollowUps);
    if (isDone || MOVES[name].alwaysLeavesPage) leave();
    return isDone;
  };
}
