import { DeleteDialog, ManagerList, SelectList, titleModal, useSales } from '@mobile/sales-module';
import { XModal } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';

/**
 * What the dialog shows: the choice among the user's lists, the form of a new one, or the confirmation of a removal. The
 * first two find their titles in `titleModal` by these numbers.
 */
const CHOICE = 0;
const NEW_LIST = 1;
const REMOVAL = 6;

/** Whether the dialog of a products page is open, and what it shows. */
export function useListDialog(isUserList: boolean) {
  const { customLists, customListsStatus, getCustomLists } = useSales();
  const hasNone = customListsStatus === true && !customLists.length;
  const [isOpen, setOpen] = useState(false);
  const [content, setContent] = useState(CHOICE);
  useEffect(() => void getCustomLists(), [getCustomLists]);
  const show = (next: number) => {
    setContent(next);
    setOpen(true);
  };
  return {
    isOpen,
    content,
    setContent,
    openLists: () => show(hasNone ? NEW_LIST : CHOICE),
    confirmRemoval: () => isUserList && show(REMOVAL),
    close: () => setOpen(false),
  };
}

interface ListDialogProps {
  dialog: ReturnType<typeof useListDialog>;
  /** All listed products are picked. */
  hasAll: boolean;
  onRemove(): void;
}

/** Puts the picked products into lists, or takes them out of one. */
export function ListDialog({ dialog, hasAll, onRemove }: ListDialogProps) {
  const { isOpen, content, setContent, close } = dialog;
  const isRemoval = content === REMOVAL;
  return (
    <XModal
      visible={isOpen}
      closable
      title={isRemoval ? undefined : titleModal[content]}
      subtitle={content === CHOICE ? 'Selecione a lista à qual deseja adicionar os itens' : ''}
      icon={isRemoval ? 'alert-bold-filled' : undefined}
      onClose={close}
    >
      {content === CHOICE && <SelectList closeModal={close} setIndexChildren={setContent} />}
      {content === NEW_LIST && <ManagerList closeModal={close} />}
      {isRemoval && (
        <DeleteDialog
          desc={
            hasAll
              ? 'Deseja excluir todos os itens da lista ?'
              : 'Deseja excluir os itens selecionados ?'
          }
          onConfirm={() => {
            close();
            onRemove();
          }}
          onCancel={close}
        />
      )}
    </XModal>
  );
}
