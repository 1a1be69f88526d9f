import { useNavigation } from '@mobile/feature-kit';
import { XCardApprove } from '@team_tovi/kelpa';
import { ACTIONS } from '../decisions/actions';
import { useApproval } from '../kind/kind-context';
import { textOf } from '../rules/formats';
import { titleOf } from '../rules/title-of';
import type { ApprovalList } from './use-approval-list';

interface ApprovalCardProps {
  approval: object;
  selection: Pick<ApprovalList['selection'], 'active' | 'has' | 'toggle'>;
}

/** An approval with what can be decided at once. */
export function ApprovalCard({ approval, selection }: ApprovalCardProps) {
  const { settings, change, localize } = useApproval();
  const { path, approvals, actions, detail } = settings;
  const { push } = useNavigation();
  const { header, subtitle, rows } = settings.card(approval, localize);
  const title = titleOf(settings, approval, localize);
  return (
    <XCardApprove
      title={title ? { text: title, color: 'gray' } : undefined}
      header={header.map(textOf)}
      subtitle={textOf(subtitle)}
      value={settings.value(approval)}
      infoRow={rows.map(({ label, value }) => ({ label, value: textOf(value) }))}
      checkbox={{
        visible: selection.active,
        checked: selection.has(approval),
        onChange: () => selection.toggle(approval),
      }}
      buttons={actions.map((action) => ({
        icon: ACTIONS[action].cardIcon,
        label: localize(ACTIONS[action].label),
        type: 'tonal',
        onClick(event) {
          event.stopPropagation();
          change({ modalAction: { action, approval } });
        },
      }))}
      goToDetail={
        detail && {
          title: localize('LABEL_SEE_DETAIL'),
          onClick() {
            approvals.report('detail');
            change({ selectedApproval: approval });
            push(`${path}/detail`);
          },
        }
      }
    />
  );
}
