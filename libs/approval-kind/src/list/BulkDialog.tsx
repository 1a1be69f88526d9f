import { XModal } from '@team_tovi/kelpa';
import { ACTIONS } from '../decisions/actions';
import { useKind } from '../kind/kind-context';
import { labelOf } from '../rules/name-of';
import { localize } from '../texts/localize';
import type { ApprovalList } from './use-approval-list';

/** Asks before a decision on all that was chosen. */
export function BulkDialog({
  actionToConfirm,
  setActionToConfirm,
  selection: { selected },
  mayBeForgotten,
  decideSelected,
}: Pick<
  ApprovalList,
  'actionToConfirm' | 'setActionToConfirm' | 'selection' | 'mayBeForgotten' | 'decideSelected'
>) {
  const { settings } = useKind();
  if (!actionToConfirm) return null;
  const { label, note, many } = ACTIONS[actionToConfirm];
  // Chosen before the present search, or left over from a decision that failed.
  const selectedBefore = selected.filter(mayBeForgotten).map((it) => labelOf(settings, it));
  const confirm = {
    key: 'confirm',
    text: label,
    type: 'solid' as const,
    disabled: selected.length === 0,
  };
  return (
    <XModal
      visible
      size="xxs"
      title={many.question}
      subtitle={`${selected.length} ${localize(selected.length === 1 ? 'ITEM_SELECTED' : 'ITEMS_SELECTED')}`}
      actions={[confirm]}
      onActionClick={() => void decideSelected()}
      onClose={() => setActionToConfirm(undefined)}
    >
      {note && <div>{note}</div>}
      {selectedBefore.length > 0 && `${localize('SELECTED_BEFORE')}: ${selectedBefore.join(', ')}`}
    </XModal>
  );
}
