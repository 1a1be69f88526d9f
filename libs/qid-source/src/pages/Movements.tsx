import {
  notify,
  useBackButton,
  useLeavePage,
  useNavigation,
  useRouteState,
  VirtualList,
} from '@mobile/feature-kit';
import type { IQidItem, IQidPreCollection } from '@mobile/ondra-br-common-components';
import { Facts, textTags } from '@mobile/task-kind';
import {
  XBody,
  XBox,
  XButton,
  XFloatButton,
  XFooter,
  XHeader,
  XModal,
  XPage,
} from '@team_tovi/kelpa';
import { useLayoutEffect, useState } from 'react';
import { useQid } from '../contexts/qid';
import { findSameProductAbove } from '../movement/moved-items';
import { movementFacts } from '../movement/movement-facts';
import { quantityOf } from '../movement/quantity';
import { getSendSubtitle } from '../movement/send-subtitle';
import { MovedProduct } from './MovedProduct';
import { keepRowKey, rowKey } from './row-keys';
import { ScrollToNewProduct } from './ScrollToNewProduct';
import { useStockWarning } from './use-stock-warning';

const NEVER_SAVED =
  ' A movimentação ainda não foi salva: voltar sem atualizar descarta todos os produtos.';

interface RouteState {
  data: IQidPreCollection;
  /** The movement had been saved when the page was opened to change it. */
  isEdit?: boolean;
}

/** Scans a movement's products, takes their quantities, then saves or sends it. */
export function Movements() {
  const { storeId, selectPreCollection, setSelectPreCollection, open, ...qid } = useQid();
  const { replace } = useNavigation();
  const leave = useLeavePage();
  const { data, isEdit } = useRouteState<RouteState>() ?? {};
  const [question, setQuestion] = useState<'changes' | 'send'>();
  const warning = useStockWarning();
  useLayoutEffect(() => {
    // The scanner returns with new `data`: the movement with one more product.
    if (data) open(data);
    else replace('/tools/qid');
  }, [data, open, replace]);

  const movement = selectPreCollection ?? data;
  // If a warning about the stock is due, the first tap on any button shows it.
  const goBack = warning.showPendingBefore(() =>
    movement && qid.hasChanged(movement) ? setQuestion('changes') : leave(),
  );
  useBackButton(goBack);
  if (!movement) return null;

  const items = movement.PRODUTOS;
  const setItems = (PRODUTOS: IQidItem[]) => setSelectPreCollection({ ...movement, PRODUTOS });
  const changeQuantity = (item: IQidItem, qtdy: string) => {
    if (qtdy === item.qtdy) return;
    const typed = keepRowKey(item, { ...item, qtdy });
    setItems(items.map((other) => (other === item ? typed : other)));
    warning.onTyped(typed);
  };
  const remove = (item: IQidItem) => {
    warning.onRemoved(item);
    setItems(items.filter((other) => other !== item));
  };
  const save = async () => {
    if (!(await qid.handleSave(movement))) return;
    notify('success', 'Movimento salvo com sucesso', { closable: false });
    leave();
  };
  const send = async () => {
    // Saved first: if the ERP doesn't take the movement, it is still on the device.
    if ((await qid.handleSave(movement)) && (await qid.handleCreate(movement))) leave();
  };
  const handleAnswer = (key: string) => {
    setQuestion(undefined);
    if (key === 'save') void save();
    else if (key === 'send') void send();
    else leave();
  };
  const verb = isEdit ? 'Atualizar' : 'Salvar';
  // `isEdit` says how the page was opened. A movement that was saved here may stay open, when the ERP doesn't take it.
  const wasNeverSaved = qid.preCollection?.every(({ id }) => id !== movement.id);
  return (
    <XPage>
      <XHeader title="Lançamento de QID" onBack={goBack} tags={textTags(storeId)} />
      <XBody>
        <XBox gap="m">
          <Facts
            facts={[
              ...movementFacts(movement),
              { label: 'Quantidade de produtos', value: items.length },
            ]}
          />
          <VirtualList
            items={items}
            keyOf={rowKey}
            estimatedHeight={174}
            gap={16}
            renderRow={(item) => (
              <MovedProduct
                item={item}
                sameProductAbove={findSameProductAbove(items, item)}
                onQuantityChange={(quantity) => changeQuantity(item, quantity)}
                onRemove={() => remove(item)}
              />
            )}
          />
          <ScrollToNewProduct count={items.length} />
        </XBox>
      </XBody>
      <XFloatButton
        icon="scan-outline"
        size="l"
        label="Próximo produto"
        tooltip="Próximo produto"
        // The scanner comes back to this page, which so keeps its place in the history.
        onClick={warning.showPendingBefore(() =>
          qid.handleScan({ goBack: true, forceRouteReplace: false }),
        )}
      />
      <XFooter>
        <XButton
          text={isEdit ? 'Atualizar e enviar a ERP' : 'Salvar e Enviar a ERP'}
          type="solid"
          size="xl"
          disabled={
            !movement.IV_DEPOSITO ||
            !movement.IV_DESTINO ||
            !items.some((item) => quantityOf(item) > 0)
          }
          onClick={warning.showPendingBefore(() => setQuestion('send'))}
        />
      </XFooter>
      <XModal
        visible={warning.itemAboveStock !== undefined}
        title="Quantidade informada é maior do que o estoque!"
        subtitle={`Produto: ${warning.itemAboveStock?.description}`}
        actions={[{ key: '', text: 'Continuar mesmo assim.', type: 'solid' }]}
        onActionClick={warning.close}
        onClose={warning.close}
      />
      <XModal
        visible={question === 'changes'}
        title="Você fez alterações na movimentação"
        subtitle={`Foi detectado que você não aplicou os valores alterados.${wasNeverSaved ? NEVER_SAVED : ''}`}
        actions={[
          { key: 'save', text: 'Atualizar quantidade', type: 'solid' },
          { key: 'leave', text: 'Voltar sem atualizar', type: 'outline' },
        ]}
        onActionClick={handleAnswer}
        onClose={() => setQuestion(undefined)}
      />
      <XModal
        visible={question === 'send'}
        title="Deseja enviar/salvar a movimentação?"
        subtitle={getSendSubtitle(movement, qid.isPossiblySent(movement))}
        actions={[
          { key: 'send', text: `${verb} e enviar para o ERP`, type: 'solid' },
          { key: 'save', text: `${verb} movimentação`, type: 'outline' },
        ]}
        onActionClick={handleAnswer}
        onClose={() => setQuestion(undefined)}
      />
    </XPage>
  );
}
