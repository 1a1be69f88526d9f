import { XModal, XText } from '@team_tovi/kelpa';
import type { ApprovalAction } from '../approvals/create-approval-source';
import type { ApprovalKindSettings } from '../kind/approval-kind-settings';
import { useKind } from '../kind/kind-context';
import { nameOf } from '../rules/name-of';
import { ACTIONS } from './actions';

/** The question stands below the kind's heading. Without a heading, it stands above the document's name. */
function getTexts<Approval extends object>(
  settings: ApprovalKindSettings<Approval>,
  action: ApprovalAction,
  approval: Approval,
): [title: string, text: string] {
  const { question = '' } = settings.decisions[action] ?? {};
  const questionText = question.replace('{{s}}', () => settings.amountText(approval));
  return settings.dialogTitle
    ? [settings.dialogTitle(approval), questionText]
    : [questionText, nameOf(settings, approval)];
}

/** Asks before a single decision is taken. */
export function ActionModal() {
  const { state, setState, confirm, hasMatchingTexts, settings } = useKind();
  const { modalAction } = state;
  if (!modalAction) return null;
  const { action, approval } = modalAction;
  const { icon, label, note } = ACTIONS[action];
  // No texts fit a page opened by its address, or a document that the ERP has put into the wrong list.
  const [title, text] =
    approval && hasMatchingTexts(approval) ? getTexts(settings, action, approval) : [];
  return (
    <XModal
      visible
      size="xs"
      icon="alert-circle-outline"
      title={title}
      actions={[{ key: action, text: label, icon, type: 'solid' }]}
      onActionClick={() => void confirm()}
      onClose={() => setState({ modalAction: undefined })}
    >
      <XText color="dim">{text}</XText>
      {note && <XText>{note}</XText>}
    </XModal>
  );
}
