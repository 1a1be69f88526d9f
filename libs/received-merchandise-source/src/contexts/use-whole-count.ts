import { notify } from '@mobile/feature-kit';
import { useState } from 'react';
import { receiptList } from '../list/receipt-list';

/** Longer than other waits: without the earlier count, delivered goods may go back to the supplier. */
const DECISION_TIMEOUT_SECONDS = 10;

export type EarlierCountAnswer = 'retry' | 'continue' | 'cancel';

/**
 * Makes sure that an invoice is decided on its whole count: lines that were counted earlier or on another phone would
 * go back to the supplier as never delivered. If that count can't be loaded, the user is asked first.
 */
export function useWholeCount(invoiceKey: string) {
  /** Takes the answer to whether to go on without the earlier count. Absent while that isn't asked. */
  const [answerEarlierCount, setAnswerEarlierCount] =
    useState<(answer: EarlierCountAnswer) => void>();
  /** The invoice that the user decides without its earlier count. */
  const [incompleteKey, setIncompleteKey] = useState<string>();

  const askUser = () =>
    new Promise<EarlierCountAnswer>((resolve) => setAnswerEarlierCount(() => resolve)).finally(() =>
      setAnswerEarlierCount(undefined),
    );

  /**
   * Whether the invoice can be decided now. It can't when the list has changed since the user saw it.
   *
   * @param isReturning whether some lines go back to the supplier. The service has to answer again then: a colleague
   *   may have counted them by now
   */
  async function ensureWholeCount({ isReturning = false } = {}): Promise<boolean> {
    const { countedProducts: seen } = receiptList.state.get();
    if (isReturning) receiptList.invalidate();
    while (!(await receiptList.refresh(DECISION_TIMEOUT_SECONDS)) && incompleteKey !== invoiceKey) {
      const answer = await askUser();
      if (answer === 'continue') setIncompleteKey(invoiceKey);
      if (answer !== 'retry') return answer === 'continue';
    }
    // Unless something in it changes, it is the same list.
    if (receiptList.state.get().countedProducts === seen) return true;
    notify('info', 'A contagem anterior foi carregada. Confira a lista antes de concluir.');
    return false;
  }
  return { ensureWholeCount, answerEarlierCount };
}
