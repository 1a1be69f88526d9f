import { notify, useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { type NewTask, submitStep } from '@mobile/task-kind';
import type { IStockAdjustment } from '../stock-adjustment';
import { changeOf, type MoveInput } from '../workflow/change-of';
import { MOVES, type MoveName } from '../workflow/moves';
import { refuse } from './refuse';
import { useTaskAE } from './StockAdjustProvider';

type Follow = (task: IStockAdjustment) => NewTask[];

/** Makes a move with the open task, unless a colleague has moved it on meanwhile, and leads back to the list. */
export function useMove() {
  const { selectTask, handleAnalytics } = useTaskAE();
  const { findUserProfile, userAD, userName } = useProfile();
  const leave = useLeavePage();

  async function tryTo(name: MoveName, input?: MoveInput, getFollowUps?: Follow): Promise<boolean> {
    const { right, from, ownRefusal, event, overlay, success, failure, log } = MOVES[name];
    const heldRole = findUserProfile()[right];
    if (!heldRole || !userAD || !selectTask) {
      if (ownRefusal?.log) console.error(ownRefusal.log);
      if (ownRefusal) notify('error', ownRefusal.text);
      else refuse();
      return false;
    }
    if (selectTask.internal_status !== from) {
      refuse();
      return false;
    }
    return submitStep(
      selectTask,
      {
        ...changeOf(name, heldRole, input),
        texts: { overlay, success, failure, log },
        onAnswer: () => event && handleAnalytics(event, { ean: selectTask.ean }),
        getFollowUps,
      },
      { userName, userAD },
    );
  }

  return async (name: MoveName, input?: MoveInput, follow?: Follow): Promise<boolean> => {
    const isDone = await tryTo(name, input, follow);
    if (isDone || MOVES[name].leaves) leave();
    return isDone;
  };
}
