import { askBriefly, findByEanThenSku, latest, tellMiss } from '@mobile/feature-kit';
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
  /** What only the bar code is asked for. */
  byEan?: Pick<IProductRequest, 'brigada'>;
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
/** What tells where to ask. */
type Source = Pick<IStore, 'id' | 'erp' | 'material_consult' | 'NumeroLoja'>;

interface Answer extends FoundProduct {
  subject: Subject;
  /** Nothing once it is asked for again. */
  store?: Source;
  /** The tills have yet to say what they charge. */
  isPriceComing?: boolean;
}

interface AwaitedProduct extends FoundProduct {
  isLoading: boolean;
  /** Also true while the product itself is on its way. */
  isPriceComing: boolean;
  /** Asks for it again. */
  load(): void;
}

/** The product of the open task, as the store has it now. What is found belongs to that task and to no other. */
export function useTaskProduct(
  task: ITask | undefined,
  store: Source | undefined,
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
    latest(async (isNewest, subject: Subject, store: Source, lookup: ProductLookup) => {
      const { id, erp, material_consult, NumeroLoja } = store;
      const request = { ...lookup.request, store: id, erp, material_consult };
      const { product, status } = await findByEanThenSku(subject, request, lookup);
      if (!isNewest()) return;
      if (!product) tellMiss(status);
      const isPriceComing = Boolean(product?.ean && lookup.withPosPrice);
      setAnswer((before) => {
        const keepsLast = !product && !lookup.withPosPrice && before?.subject === subject;
        return { ...(keepsLast ? before : { product }), subject, store, isPriceComing };
      });
      if (!product || !isPriceComing) return;

      const setPrice = (dizezuvu?: IDizezuvuPrice) => {
        if (!isNewest()) return;
        setAnswer((before) => before && { ...before, dizezuvu, isPriceComing: false });
      };
      const tills = DizezuvuProductClient.fetch(String(product.ean), NumeroLoja, undefined, false);
      setPrice(await askBriefly(tills, { late: setPrice }));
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
  const isLoading = Boolean(subject && store && lookup) && own?.store !== store;
  return {
    product: own?.product,
    dizezuvu: own?.dizezuvu,
    isLoading,
    isPriceComing: isLoading || own?.isPriceComing === true,
    load,
  };
}
