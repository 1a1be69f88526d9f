import {
  DeleteDialog,
  DialogContent,
  SelectList,
  titleModal,
  ManagerList as UserListForm,
  useSales,
} from '@mobile/sales-module';
import { XModal } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';

export function useListDialog(isOnUserList: boolean) {
  const { customLists, customListsStatus: areListsLoaded, getCustomLists } = useSales();
  const hasNone = areListsLoaded === true && !customLists.length;
  const [isOpen, setOpen] = useState(false);
  const [content, setContent] = useState<number>(DialogContent.addToList);
  useEffect(() => void getCustomLists(), [getCustomLists]);
  const show = (next: number) => {
    setContent(next);
    setOpen(true);
  };
  return {
    isOpen,
    content,
    setContent,
    openLists: () => show(hasNone ? DialogContent.newList : DialogContent.addToList),
    confirmRemoval: () => isOnUserList && show(DialogContent.removeProducts),
    close: () => setOpen(false),
  };
}

interface ListDialogProps {
  dialog: ReturnType<typeof useListDialog>;
  hasPickedAll: boolean;
  onRemove(): void;
}

/** Puts the picked products into lists, or takes them out of one. */
export function ListDialog({ dialog, hasPickedAll, onRemove }: ListDialogProps) {
  const { isOpen, content, setContent, close } = dialog;
  const isRemoval = content === DialogContent.removeProducts;
  return (
    <XModal
      visible={isOpen}
      closable
      title={titleModal[content]}
      subtitle={
        content === DialogContent.addToList
          ? 'Selecione a lista à qual deseja adicionar os itens'
          : ''
      }
      icon={isRemoval ? 'alert-bold-filled' : undefined}
      onClose={close}
    >
      {content === DialogContent.addToList && (
        // Its "Criar nova lista" leads on to the form for a new list.
        <SelectList closeModal={close} setIndexChildren={setContent} />
      )}
      {content === DialogContent.newList && <UserListForm closeModal={close} />}
      {isRemoval && (
        <DeleteDialog
          desc={
            hasPickedAll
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
