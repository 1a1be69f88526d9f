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
import styles from './CentralList.module.css';
import { DialogContent, titleModal } from './dialog-contents';
import { ManagerList as UserListForm } from './ManagerList';
import { UserListsStatus } from './UserListsStatus';
import { listSortOrders } from './user-list-items';
import { notifyProcessing } from './user-lists';

/** The user's own product lists. */
export function CentralList() {
  const { settings, userLists } = useSession().session;
  const sales = useSales();
  const { customLists, getCustomLists, envs, _translate } = sales;
  const { visionType } = useApplicableFilters();
  const goBack = useGoBack();
  const [dialog, setDialog] = useState<{ isOpen: boolean; content: number }>({
    isOpen: false,
    content: DialogContent.newList,
  });
  const [sortIndex, setSortIndex] = useState(0);
  const [managedList, setManagedList] = useState<ICustomList>();

  const show = (content: number) => setDialog({ isOpen: true, content });
  const close = () => setDialog((before) => ({ ...before, isOpen: false }));
  const sortedLists = [...customLists].sort(listSortOrders[sortIndex]?.compare);
  const itemCount = sortedLists.reduce((sum, { material_list }) => sum + material_list.length, 0);

  function open({ hash, description }: ICustomList) {
    // Has the list's products loaded. The next page knows its list by the route's state, also after a reload.
    sales.setHashList(hash);
    // Nobody has chosen yet whose sales are wanted: the next page adds the id of the first banner, region or store, or
    // leaves "0".
    const unchosenId = settings.filters.cannotLoadBanners
      ? '0'
      : `${orgLevelByVisionType[visionType]}Id=`;
    sales.history.push(`${settings.path}/products/customList/${unchosenId}`, {
      namelist: description,
      hashlist: hash,
    });
  }

  async function remove() {
    if (!managedList) return;
    close();
    notifyProcessing();
    const success = await userLists.remove({ envs, hashList: managedList.hash });
    if (success) void getCustomLists();
    if (success) notify('success', 'Lista excluída com sucesso !');
    else notify('error', 'Erro ao excluir lista, tente novamente em 10 segundos !');
  }

  const title =
    dialog.content === DialogContent.editList
      ? ` Editar - ${managedList?.description}`
      : titleModal[dialog.content];

  return (
    <XPage>
      <XHeader title="Todas as listas" onBack={goBack}>
        {sortedLists.length > 0 && (
          <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center" gap="s">
            <XText>
              <strong>{formatDecimal(itemCount)} itens</strong>{' '}
              <XText color="medium">por resolver</XText>
            </XText>
            <XButton
              type="outline"
              text={_translate('ORDER_BY')}
              icon="chevron-down-outline"
              iconPosition="end"
              style={{ flexShrink: 0 }}
              onClick={() => show(DialogContent.sortLists)}
            />
          </XBox>
        )}
      </XHeader>
      <XBody>
        <XBox gap="m">
          {sortedLists.map((list) => (
            <XCard key={list.hash} onClick={() => open(list)}>
              <div className={styles.list}>
                <span className={styles.name}>{formatTitle(list.description)}</span>
                <button
                  type="button"
                  className={styles.manage}
                  aria-label={`Gerenciar ${list.description}`}
                  onClick={(event) => {
                    event.stopPropagation();
                    setManagedList(list);
                    show(DialogContent.manageList);
                  }}
                >
                  <XBadge count={list.material_list.length} />
                  <XIcon name="kebab-outline" size="s" />
                </button>
              </div>
            </XCard>
          ))}
          {!sortedLists.length && (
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
        icon={dialog.content === DialogContent.deleteList ? 'alert-bold-filled' : undefined}
        onClose={close}
      >
        {/* By `modal` the forms begin anew when the dialog opens. */}
        {dialog.content === DialogContent.newList && (
          <UserListForm closeModal={close} modal={dialog.isOpen} />
        )}
        {dialog.content === DialogContent.editList && (
          <UserListForm closeModal={close} modal={dialog.isOpen} selectedList={managedList} />
        )}
        {dialog.content === DialogContent.deleteList && (
          <XButton type="solid" size="xl" text="Sim" onClick={() => void remove()} />
        )}
        {dialog.content === DialogContent.sortLists && (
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
        {dialog.content === DialogContent.manageList && (
          <XBox gap="m">
            <XCard
              icon="edit-3-outline"
              title="Editar "
              onClick={() => show(DialogContent.editList)}
            />
            <XCard
              icon="trash-outline"
              title="Excluir "
              onClick={() => show(DialogContent.deleteList)}
            />
          </XBox>
        )}
      </XModal>
      <XFloatButton
        type="solid"
        icon="plus-outline"
        label="Nova lista"
        onClick={() => show(DialogContent.newList)}
      />
      <ActionBottom hideButtonList update={getCustomLists} />
    </XPage>
  );
}
