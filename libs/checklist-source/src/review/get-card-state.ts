import type { Daily } from '../daily';
import type { ActiveHour } from '../hours/get-active-hour';
import type { ReviewState } from './review-states';

/** Whether a checklist that has begun wasn't finished in time, and can't be any more. */
export const isUnfinishedAfterHours = (
  { state }: Pick<Daily, 'state'>,
  { sameDay: isToday, canDo: mayWorkNow }: ActiveHour,
) => state !== 'FINISHED' && !(isToday && mayWorkNow);

/** The tag on a checklist's card in the review of one store's day. */
export function getCardState(
  checklist: Pick<Daily, 'state' | 'resolutions'>,
  workingHours: ActiveHour,
  isManager: boolean,
): ReviewState | undefined {
  const { state, resolutions } = checklist;
  const { active: hasBegun } = workingHours;
  if (!hasBegun) return 'awaiting';
  // The store's manager may check the answers on a later day, too. For others that was left undone.
  if (state === 'REVISION' && isManager) return 'revision';
  // Late and without a list of answers, it counts as begun: there may have been some.
  if (isUnfinishedAfterHours(checklist, workingHours))
    return resolutions?.length === 0 ? 'not-started' : 'not-finish';
  const states = {
    STARTING: resolutions?.length ? 'progress' : 'started', // 'started': only its time has begun
    REVISION: 'revision',
    FINISHED: 'finish',
  } as const;
  return states[state];
}
