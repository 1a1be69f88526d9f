import { useNavigation } from '@mobile/feature-kit';
import { XCardApprove } from '@team_tovi/kelpa';
import { ACTIONS, actionsOf } from '../decisions/actions';
import { useKind } from '../kind/kind-context';
import { textOf } from '../rules/formats';
import { titleOf } from '../rules/name-of';
import { localize } from '../texts/localize';
import type { ApprovalList } from './use-approval-list';

interface ApprovalCardProps {
  approval: object;
  selection: Pick<ApprovalList['selection'], 'isActive' | 'isSelected' | 'toggle'>;
}

/** An approval with what can be decided at once. */
export function ApprovalCard({ approval, selection }: ApprovalCardProps) {
  const { settings, setState, openDialog } = useKind();
  const { path, source, decisions, detail } = settings;
  const { push } = useNavigation();
  const { header, subtitle, rows } = settings.cardFacts(approval);
  const title = titleOf(settings, approval);
  return (
    <XCardApprove
      title={title ? { text: title, color: 'gray' } : undefined}
      header={header.map(textOf)}
      subtitle={textOf(subtitle)}
      value={settings.amountText(approval)}
      infoRow={rows.map(({ label, value }) => ({ label, value: textOf(value) }))}
      checkbox={{
        visible: selection.isActive,
        checked: selection.isSelected(approval),
        onChange: () => selection.toggle(approval),
      }}
      buttons={actionsOf(decisions).map((action) => ({
        icon: ACTIONS[action].cardIcon,
        label: ACTIONS[action].label,
        type: 'tonal',
        onClick(event) {
          event.stopPropagation();
          openDialog({ action, approval });
        },
      }))}
      goToDetail={
        detail && {
          title: localize('LABEL_SEE_DETAIL'),
          onClick() {
            source.logEvent('detail');
            setState({ selectedApproval: approval });
            push(`${path}/detail`);
          },
        }
      }
    />
  );
}
