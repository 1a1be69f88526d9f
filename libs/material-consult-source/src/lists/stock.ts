import type { ReadFrom } from '@mobile/feature-kit';
import { type INearbyStock, MaterialClient } from '@mobile/ondra-br-common-components';
import { expectRows } from './expect-rows';
import type { ListSource, Subject } from './list-source';

async function getStockData(
  readFrom: ReadFrom,
  { storeCode, sku, store }: Subject,
): Promise<INearbyStock[]> {
  const { erp, material_consult } = store;
  return expectRows(
    await readFrom(MaterialClient).stockNeighborhood(storeCode, sku, erp, material_consult),
  );
}

/** What the stores around have of the product. */
export const STOCK: ListSource<INearbyStock> = {
  load: getStockData,
  waiting: 'Verificando o estoque...',
  failed: 'Erro ao buscar o estoque das lojas próximas',
  none: () => 'Estoque não encontrado nas lojas próximas',
  empty: {
    title: 'Sem estoque por perto',
    subtitle: 'Nenhuma loja próxima informou estoque deste produto.',
  },
};
