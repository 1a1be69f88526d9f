import { type Fetcher, type ReadFrom, useErrorNotice, useFetch } from '@mobile/feature-kit';
import { parseNumber } from '@mobile/platform';
import type { ITaskSection } from '@mobile/task-kind';
import { useCallback } from 'react';
import { taskEcommerces, taskSections } from '../pipelines/pipelines';
import { fetchRows } from './fetch-rows';
import { useChosenStores, useResume } from './resume';

interface ICount {
  counter?: number;
  section?: string;
  ecommerce?: string;
}

const toSections = (rows: ICount[]): ITaskSection[] =>
  rows.map(({ counter, section, ecommerce }) => ({
    count: parseNumber(counter) ?? 0,
    description: section ?? ecommerce ?? '',
  }));

/** Loads sections or channels, and adds up how many tasks they have. */
function useCounts(fetcher: Fetcher<ITaskSection[]>, errorText: string) {
  const { data: sections, hasFailed, refetch } = useFetch(fetcher);
  useErrorNotice(hasFailed, errorText);
  const total = sections?.reduce((sum, { count }) => sum + count, 0);
  return { sections, total, hasFailed, refetch };
}

/** The sections in which a kind has something to do. */
export function useSections() {
  const { currentTask: selection, filter } = useResume();
  const stores = useChosenStores();
  const { activeType, activeEcommerce } = selection;
  const fetchSections = useCallback(
    async (readFrom: ReadFrom) => {
      const pipeline = taskSections(stores, { activeType, activeEcommerce }, filter);
      return toSections(await fetchRows<ICount>(readFrom, stores, pipeline));
    },
    [stores, activeType, activeEcommerce, filter],
  );
  return useCounts(fetchSections, 'Erro ao pesquisar seções');
}

/** The online channels in which something is missing, whatever the filter. */
export function useEcommerces() {
  const stores = useChosenStores();
  const fetchChannels = useCallback(
    async (readFrom: ReadFrom) =>
      toSections(await fetchRows<ICount>(readFrom, stores, taskEcommerces(stores))),
    [stores],
  );
  return useCounts(fetchChannels, 'Erro ao pesquisar ecommerces disponíveis');
}
