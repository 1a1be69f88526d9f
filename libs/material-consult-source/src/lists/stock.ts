import type { ReadFrom } from '@mobile/feature-kit';
import { type INearbyStock, MaterialClient } from '@mobile/ondra-br-common-components';
import type { ListParams, ListSource } from './list-source';
import { unwrapRows } from './unwrap-rows';

async function getStockData(
  readFrom: ReadFrom,
  { storeCode, sku, chosenStore }: ListParams,
): Promise<INearbyStock[]> {
  const { erp, material_consult } = chosenStore;
  return unwrapRows(
    await readFrom(MaterialClient).stockNeighborhood(storeCode, sku, erp, material_consult),
  );
}

/** What the stores around have of the product. */
export const STOCK: ListSource<INearbyStock> = {
  load: getStockData,
  loadingText: 'Verificando o estoque...',
  errorText: 'Erro ao buscar o estoque das lojas próximas',
  emptyNotification: () => 'Estoque não encontrado nas lojas próximas',
  emptyState: {
    title: 'Sem estoque por perto',
    subtitle: 'Nenhuma loja próxima informou estoque deste produto.',
  },
};
