import { XModal } from '@team_tovi/kelpa';

interface LogoutModalProps {
  visible: boolean;
  onClose(): void;
  onConfirm(): void;
}

/** Asks before the user is signed out. */
export const LogoutModal = ({ visible, onClose, onConfirm }: LogoutModalProps) => (
  <XModal
    visible={visible}
    size="xs"
    icon="alert-circle-outline"
    title="Certeza que deseja fechar a sessão?"
    subtitle="Para acessar será preciso entrar com suas crendenciais novamente"
    actions={[{ key: '', text: 'Sim, fechar', type: 'solid' }]} // nothing to tell apart by a key
    onActionClick={onConfirm}
    onClose={onClose}
  />
);
