import { findByEanThenSku, latest, tellMiss } from '@mobile/feature-kit';
import type { IProduct, IProductRequest, IStore } from '@mobile/ondra-br-common-components';
import { useCallback, useEffect, useState } from 'react';
import type { IRupture } from '../rupture';

const WORDS = {
  unknown: 'Produto substituído não encontrado na origem.',
  broken: 'Erro ao procurar o produto substituído na origem. Sistema indisponível.',
  isMinor: true,
};

/** The product that took the place of the ordered one. Without a bar code it isn't looked for. */
export function useSubstitute(task: IRupture, store: Partial<IStore> = {}) {
  const { substitute_product_ean: ean, substitute_product_sku: sku } = task;
  const { id, erp, material_consult } = store;
  const [answer, setAnswer] = useState<{ ean: string; product?: IProduct }>();
  const [attempt, setAttempt] = useState(0);
  const load = useCallback(() => {
    setAnswer(undefined);
    setAttempt((before) => before + 1);
  }, []);
  const [lookUp] = useState(() =>
    latest(async (isNewest, ean: string, sku: string | undefined, request: IProductRequest) => {
      const { product, status } = await findByEanThenSku({ ean, sku }, request);
      if (!isNewest()) return;
      if (!product) tellMiss(status, WORDS);
      setAnswer({ ean, product });
    }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks anew
  useEffect(() => {
    if (!ean || !id) return;
    lookUp(ean, sku, { store: id, erp, material_consult });
    return lookUp.drop;
  }, [ean, sku, id, erp, material_consult, lookUp, attempt]);
  const own = answer?.ean === ean ? answer : undefined;
  return { product: own?.product, isLoading: Boolean(id) && !own, load };
}
