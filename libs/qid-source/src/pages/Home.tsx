import { notify, useGoBack, useNavigation } from '@mobile/feature-kit';
import { findDestinations } from '@mobile/goods-movement';
import type { IQidPreCollection } from '@mobile/ondra-br-common-components';
import { textTags } from '@mobile/task-kind';
import {
  XBody,
  XBox,
  XCardApprove,
  XEmptyState,
  XFloatButton,
  XHeader,
  XModal,
  XPage,
} from '@team_tovi/kelpa';
import { useLayoutEffect, useState } from 'react';
import { useQid } from '../contexts/qid';

interface Question {
  kind: 'send' | 'remove';
  movement: IQidPreCollection;
}

/** Movements that the store prepares before the ERP gets them. */
export function Home() {
  const { storeId, preCollection, close, remove, handleCreate } = useQid();
  const { push } = useNavigation();
  const [question, setQuestion] = useState<Question>();
  useLayoutEffect(close, [close]);

  const begin = async () => {
    const found = storeId && (await findDestinations(storeId));
    if (found) push('/tools/qid/destinations', found);
  };
  const drop = async (movement: IQidPreCollection) => {
    try {
      await remove(movement);
      notify('success', 'Movimento excluído com sucesso');
    } catch {
      notify('error', 'Não foi possível excluir o movimento. Tente novamente.');
    }
  };
  const card = (movement: IQidPreCollection) => (
    <XCardApprove
      key={movement.id}
      border="shadow"
      title={{ text: String(movement.id) }}
      infoRow={[
        { label: 'Loja', value: movement.IV_WERKS },
        { label: 'Destino', value: movement.IV_DESTINO },
        { label: 'Depósito', value: movement.depositoName ?? '' },
        { label: 'Motivo', value: movement.motive ?? '-' },
        { label: 'Criado em', value: movement.created_at },
        { label: 'Criado por', value: movement.created_by },
      ]}
      buttons={[
        {
          icon: 'check-outline',
          label: 'Enviar',
          type: 'solid',
          onClick: () => setQuestion({ kind: 'send', movement }),
        },
        {
          icon: 'edit-2-outline',
          label: 'Editar',
          type: 'tonal',
          onClick: () => push('/tools/qid/collection', { data: movement, isEdit: true }),
        },
        {
          icon: 'trash-outline',
          label: 'Excluir',
          type: 'tonal',
          onClick: () => setQuestion({ kind: 'remove', movement }),
        },
      ]}
    />
  );
  return (
    <XPage>
      <XHeader title="Lançamento de QID" onBack={useGoBack()} tags={textTags(storeId)} />
      <XBody isFull={preCollection?.length === 0}>
        {preCollection?.length === 0 ? (
          <XEmptyState
            centered
            type="up-to-date"
            title="Tudo em ordem"
            subtitle="Não há movimentação pendente de envio para ERP"
          />
        ) : (
          <XBox gap="m">{preCollection?.map(card)}</XBox>
        )}
      </XBody>
      <XFloatButton icon="plus-outline" size="l" label="Nova movimentação" onClick={begin} />
      <XModal
        visible={question?.kind === 'send'}
        title="Deseja enviar a movimentação?"
        subtitle="A movimentação será enviada para o ERP"
        actions={[{ key: '', text: 'Sim, enviar', type: 'solid' }]}
        onActionClick={() => {
          setQuestion(undefined);
          if (question) void handleCreate(question.movement);
        }}
        onClose={() => setQuestion(undefined)}
      />
      <XModal
        visible={question?.kind === 'remove'}
        title={`Deseja remover o movimento ${question?.movement.id}?`}
        subtitle="A movimentação será excluída do dispositivo"
        actions={[{ key: '', text: 'Sim, excluir', type: 'solid' }]}
        onActionClick={() => {
          setQuestion(undefined);
          if (question) void drop(question.movement);
        }}
        onClose={() => setQuestion(undefined)}
      />
    </XPage>
  );
}
