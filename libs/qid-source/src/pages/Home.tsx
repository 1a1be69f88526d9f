import { UnsentWorkPage, useNavigation } from '@mobile/feature-kit';
import type { IQidPreCollection } from '@mobile/ondra-br-common-components';
import { useQid } from '../contexts/qid';
import { movementFacts } from '../movement/movement-facts';
import { getSendSubtitle } from '../movement/send-subtitle';

const cardOf = (movement: IQidPreCollection) => ({
  title: { text: String(movement.id) },
  infoRow: [
    { label: 'Loja', value: movement.IV_WERKS },
    ...movementFacts(movement),
    { label: 'Criado em', value: movement.created_at },
    { label: 'Criado por', value: movement.created_by },
  ],
});

/** Lists the movements that wait on this device. */
export function Home() {
  const {
    storeId,
    preCollection,
    close,
    remove,
    handleCreate: sendToErp,
    isPossiblySent,
  } = useQid();
  const { push } = useNavigation();
  const begin = () => storeId && push('/tools/qid/destinations');
  return (
    <UnsentWorkPage
      title="Lançamento de QID"
      storeId={storeId}
      works={preCollection}
      emptyText="Não há movimentação pendente de envio para ERP"
      card={cardOf}
      edit={(movement) => push('/tools/qid/collection', { data: movement, isEdit: true })}
      send={{
        title: () => 'Deseja enviar a movimentação?',
        subtitle: (movement) => getSendSubtitle(movement, isPossiblySent(movement)),
        yes: 'Sim, enviar',
        run: sendToErp,
      }}
      remove={{
        title: ({ id }) => `Deseja remover o movimento ${id}?`,
        subtitle: () => 'A movimentação será excluída do dispositivo',
        run: remove,
        done: 'Movimento excluído com sucesso',
        failed: 'Não foi possível excluir o movimento. Tente novamente.',
      }}
      newButton={{ icon: 'plus-outline', label: 'Nova movimentação', run: begin }}
      closeOpenWork={close}
    />
  );
}
