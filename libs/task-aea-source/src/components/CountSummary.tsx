import { FactLines } from '@mobile/task-kind';
import { XBox, XButton, XCard, XText } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { getCountFacts } from './task-facts';

interface CountSummaryProps {
  task: IWholesaleAdjustment;
  /** Present when the user may reject the count. */
  onReject?(): void;
}

/** The count that waits for a decision. */
export const CountSummary = ({ task, onReject }: CountSummaryProps) => (
  <XCard>
    <XBox gap="m">
      <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center">
        <XText weight="bold">Contagem de Itens</XText>
        {onReject && <XButton text="Rejeitar" type="tonal" size="s" onClick={onReject} />}
      </XBox>
      <FactLines facts={getCountFacts(task)} />
    </XBox>
  </XCard>
);
