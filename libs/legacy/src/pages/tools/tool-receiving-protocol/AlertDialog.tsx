import { XModal } from '@team_tovi/kelpa';
import type { Dialog, PageStore } from './page-store';

const OK = [{ key: 'ok', text: 'OK', type: 'solid' as const }];
const CHOICE = [
  { key: 'cancel', text: 'Cancelar', type: 'clear' as const },
  { key: 'confirm', text: 'Confirmar', type: 'solid' as const },
];

/** Shows the first of the page's dialogs. The next one comes when it is closed. */
export function AlertDialog({ page, dialogs }: { page: PageStore; dialogs: Dialog[] }) {
  const [dialog] = dialogs;
  const close = () => page.set({ dialogs: page.get().dialogs.slice(1) });
  return (
    <XModal
      visible={dialog !== undefined}
      title={dialog?.title ?? dialog?.message}
      subtitle={dialog?.subtitle}
      closable={false}
      actions={dialog?.onConfirm ? CHOICE : OK}
      onActionClick={(key) => {
        close();
        if (key === 'confirm') dialog?.onConfirm?.();
        if (key === 'cancel') dialog?.onCancel?.();
      }}
    >
      {dialog?.title && dialog.message}
    </XModal>
  );
}
