import { findByEanThenSku, latest, tellMiss } from '@mobile/feature-kit';
import {
  DizezuvuProductClient,
  type IDizezuvuPrice,
  type IProduct,
  type IProductRequest,
  type IStore,
  type ITask,
} from '@mobile/ondra-br-common-components';
import { useCallback, useEffect, useMemo, useState } from 'react';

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

type Subject = Pick<ITask, 'hash' | 'ean' | 'sku'>;

interface Answer extends FoundProduct {
  subject: Subject;
  /** Nothing once it is asked for again. */
  store?: IStore;
}

interface AwaitedProduct extends FoundProduct {
  isLoading: boolean;
  /** Asks for it again. */
  load(): void;
}

async function find(subject: Subject, store: IStore, lookup: ProductLookup) {
  const { id, erp, material_consult, NumeroLoja } = store;
  const request = { ...lookup.request, store: id, erp, material_consult };
  const { product, status } = await findByEanThenSku(subject, request, lookup);
  const dizezuvu =
    product?.ean && lookup.withPosPrice
      ? await DizezuvuProductClient.fetch(String(product.ean), NumeroLoja, undefined, false)
      : undefined;
  return { product, dizezuvu, status };
}

/** The product of the open task, as the store has it now. What is found belongs to that task and to no other. */
export function useTaskProduct(
  task: ITask | undefined,
  store: IStore | undefined,
  lookup: ProductLookup | undefined,
): AwaitedProduct {
  const { hash, ean = '', sku = '' } = task ?? {};
  // Colleagues work on the task, too: a newer copy of it is about the same product.
  const subject = useMemo(() => (hash ? { hash, ean, sku } : undefined), [hash, ean, sku]);
  const [answer, setAnswer] = useState<Answer>();
  const [attempt, setAttempt] = useState(0);
  const load = useCallback(() => {
    setAnswer((before) => before && { ...before, store: undefined });
    setAttempt((before) => before + 1);
  }, []);
  const [lookUp] = useState(() =>
    latest(async (isNewest, subject: Subject, store: IStore, lookup: ProductLookup) => {
      const { status, ...found } = await find(subject, store, lookup);
      if (!isNewest()) return;
      if (!found.product) tellMiss(status);
      setAnswer((before) => {
        const keepsLast = !found.product && !lookup.withPosPrice && before?.subject === subject;
        return { ...(keepsLast ? before : found), subject, store };
      });
    }),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks anew
  useEffect(() => {
    if (!subject || !store || !lookup) return;
    lookUp(subject, store, lookup);
    return lookUp.drop;
  }, [subject, store, lookup, lookUp, attempt]);

  // Stock and price may be others by the time the user opens the same task again.
  if (!subject && answer) setAnswer(undefined);
  const own = answer?.subject === subject ? answer : undefined;
  return {
    product: own?.product,
    dizezuvu: own?.dizezuvu,
    isLoading: Boolean(subject && store && lookup) && own?.store !== store,
    load,
  };
}
