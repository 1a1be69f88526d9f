import { XButton, XFooter } from '@team_tovi/kelpa';
import { useApproval } from '../kind/kind-context';
import type { ApprovalList } from './use-approval-list';

export function ApproveChosen({ selection, ask }: Pick<ApprovalList, 'selection' | 'ask'>) {
  const { localize } = useApproval();
  return (
    <XFooter background="gradient">
      <XButton
        type="solid"
        size="xl"
        icon="check-outline"
        text={localize('LABEL_APPROVE')}
        disabled={selection.chosen.length === 0}
        onClick={() => ask('approve')}
      />
    </XFooter>
  );
}
