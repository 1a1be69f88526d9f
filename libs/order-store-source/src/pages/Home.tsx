import { notify, UnsentWorkPage, useNavigation } from '@mobile/feature-kit';
import { type IOrderPreCollection, OrderStoreClient } from '@mobile/ondra-br-common-components';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { useOrder } from '../contexts/order';
import type { SupplyRouteResult } from '../order/send-order';
import { SendResults } from './SendResults';

const cardOf = (order: IOrderPreCollection) => ({
  header: [`Pré-Coleta ${order.id}`],
  infoRow: [
    { label: 'Loja', value: order.store },
    { label: 'Criado em', value: dayjs(order.created_at).format('DD/MM/YYYY') },
    { label: 'Criado por', value: order.created_by_name },
    {
      label: 'Enviar até',
      value: dayjs(order.created_at).add(OrderStoreClient.keptFor, 'ms').format('DD/MM/YYYY HH:mm'),
    },
  ],
});

/** Lists the orders that wait on this device. */
export function Home() {
  const { storeId, preCollection, setSelectPreCollection, ...orders } = useOrder();
  const { push } = useNavigation();
  const [results, setResults] = useState<SupplyRouteResult[]>([]);
  const close = useCallback(() => void setSelectPreCollection(null), [setSelectPreCollection]);

  const open = (order: IOrderPreCollection) => {
    setSelectPreCollection(order);
    push('/tools/order-store/collection');
  };
  const send = async (order: IOrderPreCollection) => {
    // Goes out in parts, one for each supply route.
    const sent = await orders.handleCreate(order);
    setResults(sent);
    if (sent.length === 0) notify('error', 'Não foi possível enviar a pré-coleta.');
  };
  return (
    <UnsentWorkPage
      title="Sugestão de Pedido Loja"
      storeId={storeId}
      works={preCollection}
      emptyText="Não há pré-coleta pendente de envio"
      card={(order) => ({
        ...cardOf(order),
        goToDetail: { title: 'Ver detalhe', onClick: () => open(order) },
      })}
      send={{
        title: () => 'Deseja criar a coleta?',
        subtitle: (order) =>
          orders.isPossiblySent(order)
            ? 'O ERP pode ter registrado a coleta: confira antes de enviar outra vez.'
            : 'A coleta será criada no sistema',
        yes: 'Sim, criar',
        run: send,
      }}
      remove={{
        title: ({ id }) => `Deseja remover a pré-coleta ${id}?`,
        subtitle: () => 'A pré-coleta será excluída do dispositivo',
        run: orders.remove,
        done: 'Pré-coleta excluída com sucesso',
        failed: 'Não foi possível excluir a pré-coleta. Tente novamente.',
      }}
      newButton={{
        icon: 'scan-outline',
        label: 'Escanear produto',
        run: () => orders.handleScan(),
      }}
      closeOpenWork={close}
    >
      <SendResults results={results} close={() => setResults([])} />
    </UnsentWorkPage>
  );
}
