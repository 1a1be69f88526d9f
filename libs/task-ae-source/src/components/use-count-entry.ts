import { useState } from 'react';
import type { IStockAdjustment } from '../stock-adjustment';
import { countToSend } from '../workflow/count-to-send';
import { currentCount } from '../workflow/current-count';
import type { Count } from '../workflow/last-counts';

/** What the user counts on the way to the next step: always as the checker, as the reviewer if they wish. */
export function useCountEntry(task: IStockAdjustment, mayCount: boolean) {
  const [counted, setCounted] = useState<Partial<Count>>({});
  const [countAgain, setCountAgain] = useState<boolean>();
  const isCounting = mayCount && task.internal_status === 'TO_CHECKER';
  const isReviewing = mayCount && task.internal_status === 'TO_PREVENTION';
  const isOpen = isCounting || (isReviewing && countAgain === true);
  const toSend = isOpen ? countToSend(counted) : {};
  return {
    counted,
    setCounted,
    countAgain,
    setCountAgain,
    isCounting,
    isReviewing,
    /** Whether there is anything to count into at the moment. */
    isOpen,
    isReady: isCounting
      ? counted.hall !== undefined && counted.deposit !== undefined
      : !isReviewing || countAgain !== undefined,
    toSend,
    /** The count that the task goes on with. */
    toConfirm: { ...currentCount(task), ...toSend },
  };
}
