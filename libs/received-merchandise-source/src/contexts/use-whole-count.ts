import { notify } from '@mobile/feature-kit';
import { useState } from 'react';
import { receiptList } from '../list/receipt-list';

/** Seconds for what was counted earlier, once the invoice is about to be decided without it. */
const PATIENCE = 10;

export type EarlierAnswer = 'again' | 'without' | 'not yet';

/**
 * Lines that were counted earlier, perhaps on another phone, would go back to the supplier as never delivered if nobody
 * knew of them.
 */
export function useWholeCount(hash: string) {
  const [answerEarlier, setAnswer] = useState<(answer: EarlierAnswer) => void>();
  const [doneWithout, setDoneWithout] = useState<string>();

  const ask = () =>
    new Promise<EarlierAnswer>((resolve) => setAnswer(() => resolve)).finally(() =>
      setAnswer(undefined),
    );

  /** Whether the invoice can be decided on the list that the user has seen. */
  async function isWhole(): Promise<boolean> {
    const { countedProducts: seen } = receiptList.state.get();
    while (!(await receiptList.complete(PATIENCE)) && doneWithout !== hash) {
      const answer = await ask();
      if (answer === 'without') setDoneWithout(hash);
      if (answer !== 'again') return answer === 'without';
    }
    if (receiptList.state.get().countedProducts === seen) return true;
    notify('info', 'A contagem anterior foi carregada. Confira a lista antes de concluir.');
    return false;
  }
  return { isWhole, answerEarlier };
}
