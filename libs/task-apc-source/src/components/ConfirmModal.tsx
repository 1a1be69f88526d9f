import { XModal } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';

interface ConfirmModalProps {
  visible: boolean;
  title: string;
  subtitle?: string;
  /** On the button that says yes. */
  confirmText: string;
  confirm(): void;
  /** Where "no" means more than not now. */
  cancel?(): void;
  close(): void;
  children?: ReactNode;
}

/** Asks before something is done. Each answer closes it. */
export function ConfirmModal(props: ConfirmModalProps) {
  const { confirmText, confirm, cancel, close, ...shown } = props;
  return (
    <XModal
      {...shown}
      actions={[
        { key: 'ok', text: confirmText, type: 'solid' },
        { key: 'nok', text: 'Cancelar', type: 'outline' },
      ]}
      onActionClick={(key) => {
        close();
        if (key === 'ok') confirm();
        else cancel?.();
      }}
      onClose={close}
    />
  );
}
