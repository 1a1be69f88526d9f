import { XModal, XText } from '@team_tovi/kelpa';

interface LogoutModalProps {
  visible: boolean;
  onClose(): void;
  onConfirm(): void;
}

export function LogoutModal({ visible, onClose, onConfirm }: LogoutModalProps) {
  return (
    <XModal
      visible={visible}
      size="xs"
      icon="alert-circle-outline"
      actions={[{ key: '', text: 'Sim, fechar', type: 'solid' }]}
      onActionClick={onConfirm}
      onClose={onClose}
    >
      <XText weight="bold" textAlign="center">
        Certeza que deseja fechar a sessão?
      </XText>
      <XText textAlign="center">
        Para acessar será preciso entrar com suas crendenciais novamente
      </XText>
    </XModal>
  );
}
