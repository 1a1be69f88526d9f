import { findByEanThenSku, latest, tellMiss } from '@mobile/feature-kit';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import type { IRupture } from '../rupture';

const WORDS = {
  unknown: 'Produto substituído não encontrado na origem.',
  broken: 'Erro ao procurar o produto substituído na origem. Sistema indisponível.',
};

/** The product that took the place of the ordered one. Without a bar code it isn't looked for. */
export function useSubstitute(task: IRupture, store: Partial<IStore> = {}) {
  const { substitute_product_ean: ean, substitute_product_sku: sku } = task;
  const { id, erp, material_consult } = store;
  const [product, setProduct] = useState<IProduct>();
  const [isLoading, setIsLoading] = useState(true);
  const [lookUp] = useState(() =>
    latest(async (isNewest, ...asked: Parameters<typeof findByEanThenSku>) => {
      const { product, status } = await findByEanThenSku(...asked);
      if (!isNewest()) return;
      if (!product) tellMiss(status, WORDS);
      setProduct(product);
      setIsLoading(false);
    }),
  );
  useEffect(() => {
    if (!ean || !id) return;
    lookUp({ ean, sku }, { store: id, erp, material_consult });
    return lookUp.drop;
  }, [ean, sku, id, erp, material_consult, lookUp]);
  return { product, isLoading };
}
