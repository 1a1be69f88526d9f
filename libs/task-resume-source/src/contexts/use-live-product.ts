import { type ProductLookup, useTaskProduct } from '@mobile/task-kind';
import { useMemo } from 'react';
import { summaryKind } from '../kinds/summary-kinds';
import type { ISummaryTask } from '../kinds/summary-task';

const WHOLESALE_BANNER = 7;
/** The wholesale stores have an ERP and a product service of their own. */
const WHOLESALE = { erp: 'consinco', material_consult: 'Velk' } as const;
/** For kinds that need nothing special: only a failed look-up by SKU tells the user why no product was found. */
const PLAIN: ProductLookup = { reasonFrom: 'sku' };

/** The product of a task, as its store has it now. The task's banner tells which service to ask. */
export function useLiveProduct(task?: ISummaryTask) {
  const { store: id, flag_id, type = '' } = task ?? {};
  const store = useMemo(
    () => (id ? { id, ...(Number(flag_id) === WHOLESALE_BANNER && WHOLESALE) } : undefined),
    [id, flag_id],
  );
  const { product, isLoading } = useTaskProduct(task, store, summaryKind(type)?.lookup ?? PLAIN);
  return { product, productLoading: isLoading };
}
