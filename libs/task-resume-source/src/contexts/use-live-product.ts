import { findByEanThenSku, tellMiss } from '@mobile/feature-kit';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import { summaryKind } from '../kinds/summary-kinds';
import type { ISummaryTask } from '../kinds/summary-task';

const WHOLESALE_BANNER = 7;

/** The product of a task as its store has it now. Which system to ask goes by the task's banner. */
export function useLiveProduct(task?: ISummaryTask) {
  const [found, setFound] = useState<{ task: ISummaryTask; product?: IProduct }>();
  useEffect(() => {
    if (!task) return;
    let isWanted = true;
    const { byEan, byBoth } = summaryKind(task.type) ?? {};
    const source =
      task.flag_id === WHOLESALE_BANNER ? { erp: 'consinco', material_consult: 'Velk' } : {};
    const request = { store: task.store, ...source, ...byBoth };
    findByEanThenSku(task, request, { words: 'sku', byEan }).then(({ product, status }) => {
      if (!isWanted) return;
      if (!product) tellMiss(status);
      setFound({ task, product });
    });
    return () => {
      isWanted = false;
    };
  }, [task]);
  return { product: found?.product, productLoading: task !== undefined && found?.task !== task };
}
