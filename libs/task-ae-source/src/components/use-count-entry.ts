import { type CountLine, countOf, NOTHING_COUNTED, useTaskDraft } from '@mobile/task-kind';
import type { IStockAdjustment } from '../stock-adjustment';
import { countToSend } from '../workflow/count-to-send';
import { currentCount } from '../workflow/current-count';
import type { Count } from '../workflow/last-counts';

/** What the user has entered. The device keeps it until the count is sent. */
export interface CountEntry extends Record<keyof Count, CountLine[]> {
  /** Whether the reviewer counts too. Undefined until they have decided. */
  countAgain?: boolean;
}

const NOTHING: CountEntry = { hall: NOTHING_COUNTED, deposit: NOTHING_COUNTED };

/** What the user counts before the task goes on. A checker has to count, a reviewer may. */
export function useCountEntry(task: IStockAdjustment, mayCount: boolean) {
  const [typed, setTyped] = useTaskDraft(mayCount ? task : undefined, 'count', NOTHING);
  const { hall, deposit, countAgain } = typed;
  const counted = { hall: countOf(hall), deposit: countOf(deposit) };
  const isCounting = mayCount && task.internal_status === 'TO_CHECKER';
  const isReviewing = mayCount && task.internal_status === 'TO_PREVENTION';
  const isOpen = isCounting || (isReviewing && countAgain === true);
  const last = currentCount(task);
  const toSend = isOpen ? countToSend(counted, last) : {};
  return {
    typed,
    type: (change: Partial<CountEntry>) => setTyped((before) => ({ ...before, ...change })),
    counted,
    isCounting,
    isReviewing,
    /** Whether the fields for a count are shown. */
    isOpen,
    /**
     * Whether the user can go on. A checker has to count both places. A reviewer only has to decide whether to count
     * again: a place without a new count keeps its last one.
     */
    isReady: isCounting
      ? counted.hall !== undefined && counted.deposit !== undefined
      : !isReviewing || countAgain !== undefined,
    toSend,
    /** The count that will be in force once `toSend` is sent. */
    toConfirm: { ...last, ...toSend },
  };
}
