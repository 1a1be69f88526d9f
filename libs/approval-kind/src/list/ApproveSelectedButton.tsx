import { XButton, XFooter } from '@team_tovi/kelpa';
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
        text="Aprovar"
        disabled={selection.selected.length === 0}
        onClick={() => setActionToConfirm('approve')}
      />
    </XFooter>
  );
}
