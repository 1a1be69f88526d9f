import { XButton, XFooter } from '@team_tovi/kelpa';
import { localize } from '../texts/localize';
import type { ApprovalList } from './use-approval-list';

export function ApproveSelectedButton({
  selection,
  setActionToConfirm,
}: Pick<ApprovalList, 'selection' | 'setActionToConfirm'>) {
  return (
    <XFooter background="gradient">
      <XButton
        type="solid"
        size="xl"
        icon="check-outline"
        text={localize('LABEL_APPROVE')}
        disabled={selection.selected.length === 0}
        onClick={() => setActionToConfirm('approve')}
      />
    </XFooter>
  );
}
