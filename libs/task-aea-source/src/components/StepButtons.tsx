import { XButton, XFooter } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import type { Decision } from '../workflow/decisions';
import { getApproval } from '../workflow/steps';
import { DECISION_BUTTONS } from './dialog-texts';

/** What the user confirms before the task goes on. */
export type StepDialog = 'count' | Decision;

interface StepButtonsProps {
  task: IWholesaleAdjustment;
  /** The user counts the product; otherwise they decide on its count. */
  isCounting: boolean;
  /** The count can be sent. */
  isReady: boolean;
  openDialog(dialog: StepDialog): void;
}

type StepButton = [text: string, dialog: StepDialog];

function getButtons(task: IWholesaleAdjustment, isCounting: boolean): StepButton[] {
  if (isCounting) {
    return [
      ['Enviar', 'count'],
      // The origin of tasks about negative stock.
      ...(task.origin === 'AEN' ? [['Descartar', 'DISCARTED'] as StepButton] : []),
    ];
  }
  const approval = getApproval(task);
  if (!approval) return [];
  return [
    [approval.button, 'APPROVED'],
    [DECISION_BUTTONS[approval.otherDecision], approval.otherDecision],
  ];
}

export const StepButtons = ({ task, isCounting, isReady, openDialog }: StepButtonsProps) => (
  <XFooter>
    {getButtons(task, isCounting).map(([text, dialog], index) => (
      <XButton
        key={dialog}
        text={text}
        type={index ? 'outline' : 'solid'}
        size="xl"
        disabled={dialog === 'count' && !isReady}
        onClick={() => openDialog(dialog)}
      />
    ))}
  </XFooter>
);
