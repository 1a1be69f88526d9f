import { notify, useGoBack } from '@mobile/feature-kit';
import {
  XBadge,
  XBody,
  XBox,
  XButton,
  XCard,
  XEmptyState,
  XFloatButton,
  XHeader,
  XIcon,
  XModal,
  XOptionRadioButton,
  XPage,
  XText,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { ActionBottom } from '../components/ActionBottom';
import { orgLevelByVisionType } from '../contexts/screen-contexts';
import { formatTitle } from '../figures/format-names';
import { formatDecimal } from '../figures/format-values';
import type { ICustomList } from '../records';
import { useSales, useSession } from '../state/use-sales';
import { useApplicableFilters } from '../state/use-screen';
import { salesTexts } from '../texts/locales';
import styles from './CentralList.module.css';
import { ManagerList } from './ManagerList';
import { UserListsStatus } from './UserListsStatus';
import { listSortOrders } from './user-list-items';
import { notifyProcessing } from './user-lists';

/** What the page's dialog shows. */
const NEW = 1;
const EDIT = 2;
const DELETE = 3;
const SORT = 4;
const MANAGE = 5;

export const titleModal: Partial<Record<number, string>> = {
  // Only the dialog of the products pages shows this one.
  0: 'Adicionar à lista',
  [NEW]: 'Nova lista',
  [EDIT]: 'Editar',
  [DELETE]: 'Deseja excluir a lista ?',
  [SORT]: salesTexts.ORDER_BY,
  [MANAGE]: 'Gerenciador de lista',
};

/** The user's own product lists. */
export function CentralList() {
  const { settings, userLists } = useSession().session;
  const sales = useSales();
  const { customLists, getCustomLists, envs, _translate } = sales;
  const { visionType } = useApplicableFilters();
  const goBack = useGoBack();
  const [dialog, setDialog] = useState({ isOpen: false, content: NEW });
  const [sortIndex, setSortIndex] = useState(0);
  const [active, setActive] = useState<ICustomList>();

  const show = (content: number) => setDialog({ isOpen: true, content });
  const close = () => setDialog((before) => ({ ...before, isOpen: false }));
  const shown = [...customLists].sort(listSortOrders[sortIndex]?.compare);
  const items = shown.reduce((sum, { material_list }) => sum + material_list.length, 0);

  function open({ hash, description }: ICustomList) {
    sales.setHashList(hash);
    // The address doesn't say whose sales of these products are wanted: the next page takes the first of this level.
    const id = settings.filters.hasPlainIdsInAddress ? 0 : `${orgLevelByVisionType[visionType]}Id=`;
    sales.history.push(`${settings.path}/products/customList/${id}`, {
      namelist: description,
      hashlist: hash,
    });
  }

  async function remove() {
    if (!active) return;
    close();
    notifyProcessing();
    const success = await userLists.remove({ envs, hashList: active.hash });
    if (success) void getCustomLists();
    if (success) notify('success', 'Lista excluída com sucesso !');
    else notify('error', 'Erro ao excluir lista, tente novamente em 10 segundos !');
  }

  const title =
    dialog.content === EDIT ? ` Editar - ${active?.description}` : titleModal[dialog.content];

  return (
    <XPage>
      <XHeader title="Todas as listas" onBack={goBack}>
        {shown.length > 0 && (
          <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center" gap="s">
            <XText>
              <strong>{formatDecimal(items)} itens</strong>{' '}
              <XText color="medium">por resolver</XText>
            </XText>
            <XButton
              type="outline"
              text={_translate('ORDER_BY')}
              icon="chevron-down-outline"
              iconPosition="end"
              style={{ flexShrink: 0 }}
              onClick={() => show(SORT)}
            />
          </XBox>
        )}
      </XHeader>
      <XBody>
        <XBox gap="m">
          {shown.map((list) => (
            <XCard key={list.hash} onClick={() => open(list)}>
              <div className={styles.list}>
                <span className={styles.name}>{formatTitle(list.description)}</span>
                <button
                  type="button"
                  className={styles.manage}
                  aria-label={`Gerenciar ${list.description}`}
                  onClick={(event) => {
                    event.stopPropagation();
                    setActive(list);
                    show(MANAGE);
                  }}
                >
                  <XBadge count={list.material_list.length} />
                  <XIcon name="kebab-outline" size="s" />
                </button>
              </div>
            </XCard>
          ))}
          {!shown.length && (
            <UserListsStatus>
              <XEmptyState type="not-found" title="Nada para mostrar" />
            </UserListsStatus>
          )}
        </XBox>
      </XBody>
      <XModal
        visible={dialog.isOpen}
        closable
        title={title}
        icon={dialog.content === DELETE ? 'alert-bold-filled' : undefined}
        onClose={close}
      >
        {dialog.content === NEW && <ManagerList closeModal={close} modal={dialog.isOpen} />}
        {dialog.content === EDIT && (
          <ManagerList closeModal={close} modal={dialog.isOpen} selectedList={active} />
        )}
        {dialog.content === DELETE && (
          <XButton type="solid" size="xl" text="Sim" onClick={() => void remove()} />
        )}
        {dialog.content === SORT && (
          <XBox gap="m">
            {listSortOrders.map(({ label }, index) => (
              <XOptionRadioButton
                key={label}
                label={label}
                selected={index === sortIndex}
                onChange={() => setSortIndex(index)}
              />
            ))}
            <XButton type="solid" size="xl" text={_translate('APPLY')} onClick={close} />
          </XBox>
        )}
        {dialog.content === MANAGE && (
          <XBox gap="m">
            <XCard icon="edit-3-outline" title="Editar " onClick={() => show(EDIT)} />
            <XCard icon="trash-outline" title="Excluir " onClick={() => show(DELETE)} />
          </XBox>
        )}
      </XModal>
      <XFloatButton type="solid" icon="plus-outline" label="Nova lista" onClick={() => show(NEW)} />
      <ActionBottom hideButtonList update={getCustomLists} />
    </XPage>
  );
}
