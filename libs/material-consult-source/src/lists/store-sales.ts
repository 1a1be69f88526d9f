import type { ReadFrom } from '@mobile/feature-kit';
import { BIClient } from '@mobile/ondra-br-common-components';
import type { ListParams, ListSource } from './list-source';
import { reportLogin, salesSku } from './report-params';
import { unwrapRows } from './unwrap-rows';
import { type WeeklySalesRow, weeklySalesRows } from './weekly-sales-rows';

async function getStoreSales(readFrom: ReadFrom, params: ListParams): Promise<WeeklySalesRow[]> {
  const answer = await readFrom(BIClient).getVendasByStoreAndId(
    reportLogin(params),
    salesSku(params),
    params.storeCode,
  );
  return weeklySalesRows(unwrapRows(answer));
}

/** The store's sales of the product in the last weeks. */
export const STORE_SALES: ListSource<WeeklySalesRow> = {
  load: getStoreSales,
  loadingText: 'Verificando as vendas da loja...',
  errorText: 'Erro ao buscar o histórico de vendas da loja',
  emptyNotification: () => 'Não foi encontrado vendas da loja',
  emptyState: {
    title: 'Sem vendas nas últimas semanas',
    subtitle: 'O relatório de vendas da loja não traz este produto.',
  },
};
