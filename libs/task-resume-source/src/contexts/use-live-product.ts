import { type ProductLookup, useTaskProduct } from '@mobile/task-kind';
import { useMemo } from 'react';
import { summaryKind } from '../kinds/summary-kinds';
import type { ISummaryTask } from '../kinds/summary-task';

const WHOLESALE_BANNER = 7;
const WHOLESALE = { erp: 'consinco', material_consult: 'Velk' } as const;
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
