import { XModal } from '@team_tovi/kelpa';

interface RemovalModalProps {
  visible: boolean;
  remove(): void;
  leave(): void;
}

export const RemovalModal = ({ visible, remove, leave }: RemovalModalProps) => (
  <XModal
    visible={visible}
    title="Tem certeza de que deseja remover a data de validade?"
    actions={[{ key: 'remove', text: 'Sim, remover', type: 'solid' }]}
    onActionClick={remove}
    onClose={leave}
  />
);
