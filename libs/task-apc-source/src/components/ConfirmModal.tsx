import { XModal } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';

interface ConfirmModalProps {
  visible: boolean;
  title: string;
  subtitle?: string;
  confirmText: string;
  confirm(): void;
  /** Called when the user says no, beside `close`. */
  cancel?(): void;
  close(): void;
  children?: ReactNode;
}

/** A dialog with a button for yes and one for no. Both close it. */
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
