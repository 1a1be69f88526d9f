import { findByEanThenSku, notifyLookupFailure, useFetch } from '@mobile/feature-kit';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import type { IRupture } from '../rupture';

const FAILURE_TEXTS = {
  notFound: 'Produto substituído não encontrado na origem.',
  failed: 'Erro ao procurar o produto substituído na origem. Sistema indisponível.',
  isWarning: true,
};

/** Looks for the product that the customer got in place of the ordered one, if the task tells its bar code. */
export function useSubstitute(task: IRupture, store: Partial<IStore> = {}) {
  const { substitute_product_ean: ean, substitute_product_sku: sku } = task;
  const { id, erp, material_consult } = store;
  const { data, isLoading, refetch } = useFetch({
    queryKey: ['substitute', ean, sku, id, erp, material_consult],
    enabled: Boolean(ean && id),
    async queryFn({ readFrom, signal, isBackground }): Promise<{ product: IProduct }> {
      const request = { store: id, erp, material_consult };
      const { product, status } = await findByEanThenSku(readFrom, { ean, sku }, request);
      if (product) return { product };
      if (!isBackground && !signal.aborted) notifyLookupFailure(status, FAILURE_TEXTS);
      throw new Error('The substitute can not be found');
    },
  });
  return { product: data?.product, isLoading, refetch };
}
