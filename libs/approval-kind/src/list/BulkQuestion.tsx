import { XModal } from '@team_tovi/kelpa';
import { ACTIONS } from '../decisions/actions';
import type { ApprovalList } from './use-approval-list';

/** Asks once more before one decision is taken on all that was chosen. */
export function BulkQuestion({
  asked,
  ask,
  selection,
  decideChosen,
}: Pick<ApprovalList, 'asked' | 'ask' | 'selection' | 'decideChosen'>) {
  if (!asked) return null;
  const { label, many } = ACTIONS[asked];
  const confirm = {
    key: 'confirm',
    text: label,
    type: 'solid' as const,
    disabled: selection.chosen.length === 0,
  };
  return (
    <XModal
      visible
      size="xxs"
      title={many.question}
      actions={[confirm]}
      onActionClick={() => void decideChosen()}
      onClose={() => ask(undefined)}
    />
  );
}
