import { notify, useGoBack, useNavigation } from '@mobile/feature-kit';
import type { IOrderPreCollection } from '@mobile/ondra-br-common-components';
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
import dayjs from 'dayjs';
import { useLayoutEffect, useState } from 'react';
import { useOrder } from '../contexts/order';
import type { RouteResult } from '../order/send-order';
import { SendResults } from './SendResults';

interface Question {
  kind: 'send' | 'remove';
  order: IOrderPreCollection;
}

/** Orders that the store gathers before it sends them. */
export function Home() {
  const { store, preCollection, remove, handleScan, handleCreate, ...state } = useOrder();
  const { setSelectPreCollection } = state;
  const { push } = useNavigation();
  const [question, setQuestion] = useState<Question>();
  const [results, setResults] = useState<RouteResult[]>([]);
  useLayoutEffect(() => void setSelectPreCollection(null), [setSelectPreCollection]);

  const send = async (order: IOrderPreCollection) => {
    const sent = await handleCreate(order);
    setResults(sent);
    if (sent.length === 0) notify('error', 'Não foi possível enviar a pré-coleta.');
  };
  const drop = async (order: IOrderPreCollection) => {
    try {
      await remove(order);
      notify('success', 'Pré-coleta excluída com sucesso');
    } catch {
      notify('error', 'Não foi possível excluir a pré-coleta. Tente novamente.');
    }
  };
  const card = (order: IOrderPreCollection) => (
    <XCardApprove
      key={order.id}
      border="shadow"
      header={[`Pré-Coleta ${order.id}`]}
      infoRow={[
        { label: 'Loja', value: order.store },
        { label: 'Criado em', value: dayjs(order.created_at).format('DD/MM/YYYY') },
        { label: 'Criado por', value: order.created_by_name },
      ]}
      buttons={[
        {
          icon: 'check-outline',
          label: 'Enviar',
          type: 'solid',
          onClick: () => setQuestion({ kind: 'send', order }),
        },
        {
          icon: 'trash-outline',
          label: 'Excluir',
          type: 'tonal',
          onClick: () => setQuestion({ kind: 'remove', order }),
        },
      ]}
      goToDetail={{
        title: 'Ver detalhe',
        onClick: () => {
          setSelectPreCollection(order);
          push('/tools/order-store/collection');
        },
      }}
    />
  );
  return (
    <XPage>
      <XHeader
        title="Sugestão de Pedido Loja"
        onBack={useGoBack()}
        tags={[{ text: store?.Loja.id ?? '', type: 'text' }]}
      />
      <XBody isFull={preCollection?.length === 0}>
        {preCollection?.length === 0 ? (
          <XEmptyState
            centered
            type="up-to-date"
            title="Tudo em ordem"
            subtitle="Não há pré-coleta pendente de envio"
          />
        ) : (
          <XBox gap="m">{preCollection?.map(card)}</XBox>
        )}
      </XBody>
      <XFloatButton
        icon="scan-outline"
        size="l"
        label="Escanear produto"
        onClick={() => handleScan()}
      />
      <XModal
        visible={question?.kind === 'send'}
        size="auto"
        title="Deseja criar a coleta?"
        subtitle="A coleta será criada no sistema"
        actions={[{ key: '', text: 'Sim, criar', type: 'solid' }]}
        onActionClick={() => {
          setQuestion(undefined);
          if (question) void send(question.order);
        }}
        onClose={() => setQuestion(undefined)}
      />
      <XModal
        visible={question?.kind === 'remove'}
        size="auto"
        title={`Deseja remover a pré-coleta ${question?.order.id}?`}
        subtitle="A pré-coleta será excluída do dispositivo"
        actions={[{ key: '', text: 'Sim, excluir', type: 'solid' }]}
        onActionClick={() => {
          setQuestion(undefined);
          if (question) void drop(question.order);
        }}
        onClose={() => setQuestion(undefined)}
      />
      <SendResults results={results} close={() => setResults([])} />
    </XPage>
  );
}
