import { XButton, XFooter } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import type { Decision } from '../workflow/decisions';
import { approvalText } from './questions';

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

type Offer = [text: string, question: StepQuestion];

function offersOf({ origin, internal_status }: IWholesaleAdjustment, isCounting: boolean): Offer[] {
  if (isCounting) {
    return [
      ['Enviar', 'count'],
      ...(origin === 'AEN' ? [['Descartar', 'DISCARTED'] as Offer] : []),
    ];
  }
  return [
    [approvalText(internal_status), 'APPROVED'],
    internal_status === 'TO_MANAGER_APPROVAL'
      ? ['Justificar', 'JUSTIFIED']
      : ['Solicitar recontagem', 'RETURNED'],
  ];
}

/** The ways on from the task's step. */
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
