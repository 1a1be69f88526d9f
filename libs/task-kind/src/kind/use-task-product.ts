import { findByEanThenSku, latest, tellMiss } from '@mobile/feature-kit';
import {
  DizezuvuProductClient,
  type IDizezuvuPrice,
  type IProduct,
  type IProductRequest,
  type IStore,
  type ITask,
} from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';

export interface ProductLookup {
  /** What the product service adds to the product. */
  request?: Pick<IProductRequest, 'minimumStock' | 'brigada'>;
  /** Says why nothing was found: the last call, or that by SKU alone. */
  words?: 'last' | 'sku';
  /** Asks the tills for their price too, and forgets both when the product can't be found again. */
  withPosPrice?: boolean;
}

export interface FoundProduct {
  product?: IProduct;
  dizezuvu?: IDizezuvuPrice;
}

interface Answer extends FoundProduct {
  task: ITask;
  store: IStore;
}

async function find(task: ITask, store: IStore, lookup: ProductLookup) {
  const { id, erp, material_consult, NumeroLoja } = store;
  const request = { ...lookup.request, store: id, erp, material_consult };
  const { product, status } = await findByEanThenSku(task, request, lookup);
  const dizezuvu =
    product && lookup.withPosPrice
      ? await DizezuvuProductClient.fetch(String(product.ean), NumeroLoja, undefined, false)
      : undefined;
  return { product, dizezuvu, status };
}

/** The product of the open task, as the store has it now. What is found belongs to that task and to no other. */
export function useTaskProduct(
  task: ITask | undefined,
  store: IStore | undefined,
  lookup: ProductLookup | undefined,
): FoundProduct & { isLoading: boolean } {
  const [answer, setAnswer] = useState<Answer>();
  const [lookUp] = useState(() =>
    latest(async (isNewest, task: ITask, store: IStore, lookup: ProductLookup) => {
      const { status, ...found } = await find(task, store, lookup);
      if (!isNewest()) return;
      if (!found.product) tellMiss(status);
      setAnswer((before) => {
        const keepsLast = !found.product && !lookup.withPosPrice && before?.task === task;
        return { ...(keepsLast ? before : found), task, store };
      });
    }),
  );

  useEffect(() => {
    if (!task || !store || !lookup) return;
    lookUp(task, store, lookup);
    return lookUp.drop;
  }, [task, store, lookup, lookUp]);

  // Stock and price may be others by the time the user opens the same task again.
  if (!task && answer) setAnswer(undefined);
  const own = answer?.task === task ? answer : undefined;
  return {
    product: own?.product,
    dizezuvu: own?.dizezuvu,
    isLoading: Boolean(task && store && lookup) && own?.store !== store,
  };
}
