import type { ReadFrom } from '@mobile/feature-kit';
import { BIClient } from '@mobile/ondra-br-common-components';
import { byWeek, type IStoreSales } from './by-week';
import { expectRows } from './expect-rows';
import type { ListSource, Subject } from './list-source';
import { reportLogin, salesSku } from './sales-sku';

async function getStoreSales(readFrom: ReadFrom, subject: Subject): Promise<IStoreSales[]> {
  const answer = await readFrom(BIClient).getVendasByStoreAndId(
    reportLogin(subject),
    salesSku(subject),
    subject.storeCode,
  );
  return byWeek(expectRows(answer));
}

/** The store's sales of the product in the last weeks. */
export const STORE_SALES: ListSource<IStoreSales> = {
  load: getStoreSales,
  waiting: 'Verificando as vendas da loja...',
  failed: 'Erro ao buscar o histórico de vendas da loja',
  none: () => 'Não foi encontrado vendas da loja',
  empty: {
    title: 'Sem vendas nas últimas semanas',
    subtitle: 'O relatório de vendas da loja não traz este produto.',
  },
};
