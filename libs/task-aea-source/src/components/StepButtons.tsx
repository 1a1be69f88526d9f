import { XButton, XFooter } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import type { Decision } from '../workflow/decisions';
import { approvalOf } from '../workflow/steps';
import { DECISION_BUTTONS } from './questions';

/** What the user is asked before the task goes on. */
export type StepQuestion = 'count' | Decision;

interface StepButtonsProps {
  task: IWholesaleAdjustment;
  /** The user counts the product; otherwise they decide on its count. */
  isCounting: boolean;
  /** The count can be sent. */
  isReady: boolean;
  ask(question: StepQuestion): void;
}

/** A button and the question that it opens. */
type Offer = [text: string, question: StepQuestion];

function offersOf(task: IWholesaleAdjustment, isCounting: boolean): Offer[] {
  if (isCounting) {
    return [
      ['Enviar', 'count'],
      // Only tasks about negative stock ("AEN") can be discarded.
      ...(task.origin === 'AEN' ? [['Descartar', 'DISCARTED'] as Offer] : []),
    ];
  }
  const approval = approvalOf(task);
  if (!approval) return [];
  return [
    [approval.button, 'APPROVED'],
    [DECISION_BUTTONS[approval.otherDecision], approval.otherDecision],
  ];
}

/** The buttons below the page, for all that the user can do at the task's step. */
export const StepButtons = ({ task, isCounting, isReady, ask }: StepButtonsProps) => (
  <XFooter>
    {offersOf(task, isCounting).map(([text, question], at) => (
      <XButton
        key={question}
        text={text}
        type={at ? 'outline' : 'solid'}
        size="xl"
        disabled={question === 'count' && !isReady}
        onClick={() => ask(question)}
      />
    ))}
  </XFooter>
);
