import { notify, useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { latestEntry, type NewTask, notifyAlreadyHandled, submitStep } from '@mobile/task-kind';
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
  const { selectTask: task, handleAnalytics } = useTaskAE();
  const { findUserProfile, userAD, userName } = useProfile();
  const leave = useLeavePage();

  async function submitMove(
    name: MoveName,
    input?: MoveInput,
    getFollowUps?: GetFollowUps,
  ): Promise<boolean> {
    const { requiredRole, from, action, refusalTexts, event, overlay, success, failure, log } =
      MOVES[name];
    const heldRole = findUserProfile()[requiredRole];
    if (!heldRole || !userAD || !task) {
      // Some moves have words of their own for a refusal.
      if (refusalTexts?.log) console.error(refusalTexts.log);
      if (refusalTexts) notify('error', refusalTexts.text);
      else notifyNoPermission();
      return false;
    }
    // The page offers the move at this step alone, but the task may have been taken on since.
    if (task.internal_status !== from) {
      const last = latestEntry(task);
      const isOwnMove = last?.type_action === action && last.userad_action === userAD;
      // The first try has arrived, though its answer was lost. With `input`, this one may say something else.
      if (isOwnMove && !input) {
        notify('success', success);
        return true;
      }
      notifyAlreadyHandled();
      return false;
    }
    return submitStep(
      task,
      {
        ...getStepChange(name, heldRole, input),
        texts: { overlay, success, failure, log },
        onSent: () => event && handleAnalytics(event, { ean: task.ean }),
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
