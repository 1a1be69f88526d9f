import { XBox, XEmptyState, XModal } from '@team_tovi/kelpa';
import { useKind } from '../kind/kind-context';
import { localize } from '../texts/localize';

/** Says why a decision was not taken. */
export function ErrorModal() {
  const { state, setState } = useKind();
  const close = () => setState({ modalError: undefined });
  return (
    <XModal
      visible={state.modalError !== undefined}
      actions={[{ key: 'accept', text: localize('LABEL_ACCEPT'), type: 'solid' }]}
      onActionClick={close}
      onClose={close}
    >
      <XBox horizontalAlign="center">
        <XEmptyState type="warning" title={state.modalError} />
      </XBox>
    </XModal>
  );
}
