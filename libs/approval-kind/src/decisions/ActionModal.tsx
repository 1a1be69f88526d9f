import { XModal, XText } from '@team_tovi/kelpa';
import { useApproval } from '../kind/kind-context';
import { textOf } from '../rules/formats';
import { ACTIONS } from './actions';

/** Asks once more before a single decision is taken. */
export function ActionModal() {
  const { now, change, confirm, hasWords, settings, localize } = useApproval();
  const { modalAction } = now;
  if (!modalAction) return null;
  const { action, approval } = modalAction;
  const { icon, label, question } = ACTIONS[action];
  const usualWords = (title: string) => ({
    title,
    text: `${localize('MENU_TITLE_SHORT')} ${textOf(settings.number?.(approval))}`,
  });
  const words =
    approval && hasWords(approval)
      ? (settings.question?.(approval, localize(question)) ?? usualWords(localize(question)))
      : undefined;
  return (
    <XModal
      visible
      size="xs"
      icon="alert-circle-outline"
      title={words?.title}
      actions={[{ key: action, text: localize(label), icon, type: 'solid' }]}
      onActionClick={() => void confirm()}
      onClose={() => change({ modalAction: undefined })}
    >
      <XText color="dim">{words?.text}</XText>
    </XModal>
  );
}
