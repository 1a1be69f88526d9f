import {
  notify,
  SelectableRow,
  useBackButton,
  useNavigation,
  useSelection,
  VirtualList,
} from '@mobile/feature-kit';
import {
  capitalize,
  HeaderSectionProductList,
  type IOrderItem,
  ProductItem,
} from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import { textTags } from '@mobile/task-kind';
import { XBody, XButton, XFloatButton, XFooter, XModal, XPage } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import { useOrder } from '../contexts/order';
import { keyOf } from '../order/items';
import { convertUnit } from '../order/units';

const NONE: IOrderItem[] = [];

/**
 * What the user loses by leaving the order.
 *
 * @param saved the items as they were saved last; absent if the order was never saved
 */
function describeUnsavedChanges(items: IOrderItem[], saved?: IOrderItem[]): string {
  if (!saved) return 'Ela ainda não foi salva e será perdida. ';
  return JSON.stringify(items) === JSON.stringify(saved)
    ? ''
    : 'As alterações ainda não foram salvas e serão perdidas. ';
}

/** The products of an order. Saving keeps it on the device; the list sends it. */
export function PreCollectionOrder() {
  const {
    storeId,
    preCollection: savedOrders,
    selectPreCollection: order,
    setSelectPreCollection,
    save,
    handleScan,
  } = useOrder();
  const { push, back } = useNavigation();
  const [question, setQuestion] = useState<'remove' | 'save' | 'leave'>();
  const items = order?.items ?? NONE;
  const saved = savedOrders?.find(({ id }) => id === order?.id);
  const selection = useSelection({ items, keyOf });
  const { isActive, selected } = selection;
  const close = () => setQuestion(undefined);

  // After a reload no order is open. What was gathered is in the list, one step back.
  const [isMissing] = useState(!order);
  useEffect(() => {
    if (isMissing) void back();
  }, [isMissing, back]);

  // Asks even when all is saved.
  const leave = () => (items.length > 0 ? setQuestion('leave') : void back());
  useBackButton(leave);

  const removeSelected = () => {
    close();
    if (!order) return;
    const remaining = items.filter((item) => !selection.isSelected(item));
    setSelectPreCollection({ ...order, items: remaining });
    notify(
      'success',
      selected.length > 1 ? 'Itens removidos com sucesso' : 'Item removido com sucesso',
    );
    // While products are left, the user can go on choosing.
    if (remaining.length > 0) selection.clear();
    else selection.clearAndEnd();
  };
  const saveOrder = async () => {
    close();
    if (!order) return;
    try {
      await save(order);
    } catch {
      return notify('error', 'Não foi possível salvar a pré-coleta. Tente novamente.');
    }
    notify('success', 'Pré-coleta salva com sucesso');
    await back();
  };
  const row = (item: IOrderItem) => {
    const open = () =>
      push('/tools/order-store/item', { data: { item, preCollection: order, isNew: false } });
    return (
      <SelectableRow
        isSelected={isActive ? selection.isSelected(item) : undefined}
        toggle={() => selection.toggle(item)}
      >
        <ProductItem
          src={item.imageUrl}
          disablePreview
          productDescription={capitalize(item.description_product)}
          descriptionLineClamp={1}
          ean={item.ean_product}
          sku={parseNumber(item.sku_product)}
          qty={item.amount_collect}
          unit={convertUnit(item.unitOrder)}
          weightVariable={item.weightVariable}
          rightArrow={!isActive}
          withDivider
          onClick={isActive ? () => selection.toggle(item) : open}
        />
      </SelectableRow>
    );
  };
  return (
    <XPage>
      <HeaderSectionProductList
        tags={textTags(storeId, 'Sugestão de Pedido Loja')}
        title="Lista de Pré-Coleta"
        subtitle={`N° ${order?.id ?? ''}`}
        onBack={leave}
        // The header shows how many products there are.
        showPendings
        pendings={items.length}
        {...selection.headerProps}
        // With something chosen, the header offers "Eliminar" in place of "Selecionar tudo".
        onClickSelectAll={selected.length === 0 ? selection.toggleAll : undefined}
        // The header also calls this when the selection is given up.
        onClickRemoveSelected={(isCancelled) => {
          if (!isCancelled) setQuestion('remove');
        }}
      />
      <XBody>
        <VirtualList items={items} keyOf={keyOf} estimatedHeight={130} gap={16} renderRow={row} />
      </XBody>
      {!isActive && (
        <>
          <XFloatButton
            icon="scan-outline"
            label="Escanear produto"
            // into this order, not into a new one
            onClick={() => handleScan({ toPreOrder: true })}
          />
          <XFooter>
            <XButton
              text="Salvar Pré-Coleta"
              type="solid"
              size="xl"
              onClick={() => setQuestion('save')}
            />
          </XFooter>
        </>
      )}
      <XModal
        visible={question === 'remove'}
        icon="alert-circle-outline"
        title="Atenção"
        subtitle={`Tem certeza de que deseja remover ${selected.length > 1 ? 'os produtos selecionados' : 'o produto selecionado'}?`}
        actions={[{ key: '', text: 'Sim, remover', type: 'solid' }]}
        onActionClick={removeSelected}
        onClose={close}
      />
      <XModal
        visible={question === 'save'}
        title="Deseja salvar a pré-coleta?"
        subtitle="A pré-coleta será salva no dispositivo para edição ou criação"
        actions={[{ key: '', text: 'Sim, salvar', type: 'solid' }]}
        onActionClick={saveOrder}
        onClose={close}
      />
      <XModal
        visible={question === 'leave'}
        icon="alert-bold-filled"
        title="Tem uma pré-coleta em andamento"
        subtitle={`${question === 'leave' ? describeUnsavedChanges(items, saved?.items) : ''}Deseja sair mesmo assim?`}
        actions={[
          { key: 'quit', text: 'Sim, sair', type: 'solid' },
          { key: 'continue', text: 'Cancelar', type: 'outline' },
        ]}
        onActionClick={(key) => {
          close();
          if (key === 'quit') void back();
        }}
        onClose={close}
      />
    </XPage>
  );
}
