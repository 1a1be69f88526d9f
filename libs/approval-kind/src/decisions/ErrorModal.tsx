import { XBox, XEmptyState, XModal } from '@team_tovi/kelpa';
import { useKind } from '../kind/kind-context';

/** Says why a decision was not taken. */
export function ErrorModal() {
  const { now, change } = useKind();
  const close = () => change({ modalError: undefined });
  return (
    <XModal
      visible={now.modalError !== undefined}
      actions={[{ key: 'accept', text: 'Aceitar', type: 'solid' }]}
      onActionClick={close}
      onClose={close}
    >
      <XBox horizontalAlign="center">
        <XEmptyState type="warning" title={now.modalError} />
      </XBox>
    </XModal>
  );
}
