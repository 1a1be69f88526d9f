import { notify } from '@mobile/feature-kit';
import { XBox, XButton, XGroupCheckBox } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useSales, useSession } from '../state/use-sales';
import { DialogContent } from './dialog-contents';
import { UserListsStatus } from './UserListsStatus';
import { toListItems } from './user-list-items';
import { notifyProcessing } from './user-lists';

interface SelectListProps {
  closeModal(): void;
  /** Changes the dialog's content, to a `DialogContent`. */
  setIndexChildren(index: number): void;
}

/** Which of the user's lists the picked products join. */
export function SelectList({ closeModal, setIndexChildren }: SelectListProps) {
  const { userLists } = useSession().session;
  const sales = useSales();
  const { envs, customLists, customProductListArray: pickedProducts } = sales;
  const [selected, setSelected] = useState<string[]>([]);

  async function add() {
    closeModal();
    notifyProcessing();
    const listMaterial = toListItems(pickedProducts);
    const success = await userLists.addProducts({ envs, listHashes: selected, listMaterial });
    if (!success) {
      notify('error', 'Erro ao salvar produto na lista, tente novamente em alguns segundos !');
      return;
    }
    sales.unpick(pickedProducts);
    notify('success', selected.length === 1 ? 'Adicionado à lista ' : 'Adicionado nas listas ');
  }

  return (
    <XBox gap="l">
      <XGroupCheckBox
        options={customLists.map(({ description, hash }) => ({ label: description, value: hash }))}
        value={selected}
        onChange={(hashes) => setSelected(hashes.map(String))}
      />
      {!customLists.length && <UserListsStatus />}
      <XButton
        type="solid"
        size="xl"
        text="Adicionar"
        disabled={!selected.length}
        onClick={() => void add()}
      />
      <XButton
        type="clear"
        size="xl"
        text="Criar nova lista"
        onClick={() => setIndexChildren(DialogContent.newList)}
      />
    </XBox>
  );
}
