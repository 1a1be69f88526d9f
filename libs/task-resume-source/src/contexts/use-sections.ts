import { type Fetcher, type ReadFrom, useErrorNotice, useFetch } from '@mobile/feature-kit';
import { parseNumber } from '@mobile/platform';
import type { ITaskSection } from '@mobile/task-kind';
import { useCallback } from 'react';
import { taskEcommerces, taskSections } from '../pipelines/pipelines';
import { findRows } from './find-rows';
import { usePageStores, useResume } from './resume';

interface ICount {
  counter?: number;
  section?: string;
  ecommerce?: string;
}

const asSections = (rows: ICount[]): ITaskSection[] =>
  rows.map(({ counter, section, ecommerce }) => ({
    count: parseNumber(counter) ?? 0,
    description: section ?? ecommerce ?? '',
  }));

/** Asks for sections or channels, and adds up how many tasks they have. */
function useCounts(ask: Fetcher<ITaskSection[]>, complaint: string) {
  const { data: sections, hasFailed, refetch } = useFetch(ask);
  useErrorNotice(hasFailed, complaint);
  const total = sections?.reduce((sum, { count }) => sum + count, 0);
  return { sections, total, hasFailed, refetch };
}

/** The sections in which a kind has something to do. */
export function useSections() {
  const { currentTask, filter } = useResume();
  const stores = usePageStores();
  const { activeType, activeEcommerce } = currentTask;
  const ask = useCallback(
    async (readFrom: ReadFrom) => {
      const pipeline = taskSections(stores, { activeType, activeEcommerce }, filter);
      return asSections(await findRows<ICount>(readFrom, stores, pipeline));
    },
    [stores, activeType, activeEcommerce, filter],
  );
  return useCounts(ask, 'Erro ao pesquisar seções');
}

/** The online channels in which something is missing. */
export function useEcommerces() {
  const stores = usePageStores();
  const ask = useCallback(
    async (readFrom: ReadFrom) =>
      asSections(await findRows<ICount>(readFrom, stores, taskEcommerces(stores))),
    [stores],
  );
  return useCounts(ask, 'Erro ao pesquisar ecommerces disponíveis');
}
