import { notify } from '@mobile/feature-kit';
import { clock } from '@mobile/platform';
import { XBox, XButton, XDatepicker, XFormItem, XTextField, XTextInput } from '@team_tovi/kelpa';
import { useState } from 'react';
import type { ICustomList } from '../records';
import { useSales, useSession } from '../state/use-sales';
import { formatListExpiry, parseListExpiry, toListItems } from './user-list-items';
import { notifyProcessing } from './user-lists';

interface ManagerListProps {
  closeModal(): void;
  /** Whether the dialog around it is open. The form begins anew whenever that changes. */
  modal?: boolean;
  /** The list to change; without it a new one is made. */
  selectedList?: ICustomList;
}

const formatDate = (date: Date) =>
  [date.getDate(), date.getMonth() + 1, date.getFullYear()]
    .map((part) => String(part).padStart(2, '0'))
    .join('/');

/** The form for one of the user's product lists. */
export const ManagerList = (props: ManagerListProps) => (
  <ListForm key={`${props.modal} ${props.selectedList?.hash}`} {...props} />
);

function ListForm({ closeModal, selectedList }: ManagerListProps) {
  const { userLists } = useSession().session;
  const sales = useSales();
  const { envs, customProductListArray: pickedProducts } = sales;
  const [name, setName] = useState(selectedList?.description ?? '');
  const [date, setDate] = useState(() => parseListExpiry(selectedList?.expire_at) ?? clock.now());
  const [isPicking, setPicking] = useState(false);

  async function save() {
    if (!name) return notify('error', 'Insira o nome da lista');
    closeModal();
    notifyProcessing();
    const list = { envs, description: name, expire_at: formatListExpiry(date) };
    const success = selectedList
      ? await userLists.edit({ ...list, list_hash: selectedList.hash })
      : await userLists.create({ ...list, material_list: toListItems(pickedProducts) });
    if (!success) {
      const action = selectedList ? 'editar' : 'criar';
      notify('error', `Erro ao ${action}  lista, tente novamente em 10 segundos !`);
      return;
    }
    void sales.getCustomLists();
    // Also after an edit: whoever goes on to change a list is done with picking.
    sales.unpick(pickedProducts);
    notify('success', selectedList ? 'Lista editada com sucesso !' : 'Lista criada com sucesso !');
  }

  return (
    <XBox gap="l">
      <XFormItem label="Vigência da lista (*)">
        {isPicking ? (
          <XDatepicker
            type="single"
            onChange={(picked) => {
              const [day] = Array.isArray(picked) ? picked : [picked];
              if (day) setDate(day);
              setPicking(false);
            }}
          />
        ) : (
          <XTextField
            icon="calendar-outline"
            value={formatDate(date)}
            onClick={() => setPicking(true)}
          />
        )}
      </XFormItem>
      {!isPicking && (
        <XFormItem label="Nome da lista (*)">
          <XTextInput
            placeholder="Digite o nome da lista"
            value={name}
            onChange={(event) => setName(event.currentTarget.value)}
          />
        </XFormItem>
      )}
      <XButton
        type="solid"
        size="xl"
        text={isPicking || selectedList ? 'Confirmar' : 'Criar lista'}
        onClick={() => (isPicking ? setPicking(false) : void save())}
      />
    </XBox>
  );
}
