import {
  notify,
  useBackButton,
  useLeaveOnStoreChange,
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
import { countedBefore } from '../movement/moved-items';
import { movementFacts } from '../movement/movement-facts';
import { quantityOf } from '../movement/quantity';
import { sendingNote } from '../movement/sending-note';
import { LastProductInSight } from './LastProductInSight';
import { MovedProduct } from './MovedProduct';
import { inRowOf, rowKey } from './row-keys';
import { useStockWarning } from './use-stock-warning';

const NEVER_SAVED =
  ' A movimentação ainda não foi salva: voltar sem atualizar descarta todos os produtos.';

interface Opened {
  data: IQidPreCollection;
  /** The movement was saved before, and is being changed. */
  isEdit?: boolean;
}

/** The page of one movement: scans its products, takes their quantities, then saves or sends it. */
export function Movements() {
  const { storeId, selectPreCollection, setSelectPreCollection, open, ...qid } = useQid();
  const { replace } = useNavigation();
  const leave = useLeavePage();
  const { data, isEdit } = useRouteState<Opened>() ?? {};
  const [question, setQuestion] = useState<'changes' | 'send'>();
  const warning = useStockWarning();
  useLayoutEffect(() => {
    if (data) open(data);
    else replace('/tools/qid');
  }, [data, open, replace]);
  useLeaveOnStoreChange(storeId);

  const movement = selectPreCollection ?? data;
  // If a warning about the stock is due, the first tap on any button shows it.
  const goBack = warning.first(() =>
    movement && qid.hasChanged(movement) ? setQuestion('changes') : leave(),
  );
  useBackButton(goBack);
  if (!movement) return null;

  const items = movement.PRODUTOS;
  const setItems = (PRODUTOS: IQidItem[]) => setSelectPreCollection({ ...movement, PRODUTOS });
  const type = (item: IQidItem, qtdy: string) => {
    if (qtdy === item.qtdy) return;
    const typed = inRowOf(item, { ...item, qtdy });
    setItems(items.map((other) => (other === item ? typed : other)));
    warning.typed(typed);
  };
  const remove = (item: IQidItem) => {
    warning.removed(item);
    setItems(items.filter((other) => other !== item));
  };
  const save = async () => {
    if (!(await qid.handleSave(movement))) return;
    notify('success', 'Movimento salvo com sucesso', { closable: false });
    leave();
  };
  const send = async () => {
    // The movement is saved first. If the ERP doesn't take it, it is still on the device.
    if ((await qid.handleSave(movement)) && (await qid.handleCreate(movement))) leave();
  };
  const answer = (key: string) => {
    setQuestion(undefined);
    if (key === 'save') void save();
    else if (key === 'send') void send();
    else leave();
  };
  const verb = isEdit ? 'Atualizar' : 'Salvar';
  const isNew = qid.preCollection?.every(({ id }) => id !== movement.id);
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
                earlier={countedBefore(items, item)}
                type={(quantity) => type(item, quantity)}
                remove={() => remove(item)}
              />
            )}
          />
          <LastProductInSight count={items.length} />
        </XBox>
      </XBody>
      <XFloatButton
        icon="scan-outline"
        size="l"
        label="Próximo produto"
        tooltip="Próximo produto"
        // The scanner then returns to this page.
        onClick={warning.first(() => qid.handleScan(true, false))}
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
          onClick={warning.first(() => setQuestion('send'))}
        />
      </XFooter>
      <XModal
        visible={warning.scarce !== undefined}
        title="Quantidade informada é maior do que o estoque!"
        subtitle={`Produto: ${warning.scarce?.description}`}
        actions={[{ key: '', text: 'Continuar mesmo assim.', type: 'solid' }]}
        onActionClick={warning.close}
        onClose={warning.close}
      />
      <XModal
        visible={question === 'changes'}
        title="Você fez alterações na movimentação"
        subtitle={`Foi detectado que você não aplicou os valores alterados.${isNew ? NEVER_SAVED : ''}`}
        actions={[
          { key: 'save', text: 'Atualizar quantidade', type: 'solid' },
          { key: 'leave', text: 'Voltar sem atualizar', type: 'outline' },
        ]}
        onActionClick={answer}
        onClose={() => setQuestion(undefined)}
      />
      <XModal
        visible={question === 'send'}
        title="Deseja enviar/salvar a movimentação?"
        subtitle={sendingNote(movement, qid.isUnclear(movement))}
        actions={[
          { key: 'send', text: `${verb} e enviar para o ERP`, type: 'solid' },
          { key: 'save', text: `${verb} movimentação`, type: 'outline' },
        ]}
        onActionClick={answer}
        onClose={() => setQuestion(undefined)}
      />
    </XPage>
  );
}
