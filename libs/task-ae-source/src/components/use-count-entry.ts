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

const NO_ENTRY: CountEntry = { hall: NOTHING_COUNTED, deposit: NOTHING_COUNTED };

/** What the user counts before the task goes on. A checker has to count, a reviewer may. */
export function useCountEntry(task: IStockAdjustment, mayCount: boolean) {
  const [typed, setTyped] = useTaskDraft(mayCount ? task : undefined, 'count', NO_ENTRY);
  const { hall, deposit, countAgain } = typed;
  const counted = { hall: countOf(hall), deposit: countOf(deposit) };
  const isCounting = mayCount && task.internal_status === 'TO_CHECKER';
  const isReviewing = mayCount && task.internal_status === 'TO_PREVENTION';
  const isFormOpen = isCounting || (isReviewing && countAgain === true);
  const lastCount = currentCount(task);
  const toSend = isFormOpen ? countToSend(counted, lastCount) : {};
  return {
    typed,
    change: (change: Partial<CountEntry>) => setTyped((before) => ({ ...before, ...change })),
    counted,
    isCounting,
    isReviewing,
    isFormOpen,
    /**
     * Whether the user can go on. A checker has to count both places. A reviewer only has to decide whether to count
     * again: a place without a new count keeps its last one.
     */
    isReady: isCounting
      ? counted.hall !== undefined && counted.deposit !== undefined
      : !isReviewing || countAgain !== undefined,
    toSend,
    /** The count that will be in force once `toSend` is sent. */
    toConfirm: { ...lastCount, ...toSend },
  };
}
