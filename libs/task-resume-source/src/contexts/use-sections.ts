import { type Reading, useErrorNotice, useFetch } from '@mobile/feature-kit';
import { parseNumber } from '@mobile/platform';
import type { ITaskSection } from '@mobile/task-kind';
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
function useCounts(reading: Reading<ITaskSection[]>, errorText: string) {
  const { data: sections, hasFailed, refetch } = useFetch(reading);
  useErrorNotice(hasFailed, errorText);
  const total = sections?.reduce((sum, { count }) => sum + count, 0);
  return { sections, total, hasFailed, refetch };
}

/** The sections in which a kind has something to do. */
export function useSections() {
  const { currentTask: selection, filter } = useResume();
  const stores = useChosenStores();
  const { activeType, activeEcommerce } = selection;
  return useCounts(
    {
      queryKey: ['sections', stores, activeType, activeEcommerce, filter],
      async queryFn({ readFrom }) {
        const pipeline = taskSections(stores, { activeType, activeEcommerce }, filter);
        return toSections(await fetchRows<ICount>(readFrom, stores, pipeline));
      },
    },
    'Erro ao pesquisar seções',
  );
}

/** The online channels in which something is missing, whatever the filter. */
export function useEcommerces() {
  const stores = useChosenStores();
  return useCounts(
    {
      queryKey: ['channels', stores],
      queryFn: async ({ readFrom }) =>
        toSections(await fetchRows<ICount>(readFrom, stores, taskEcommerces(stores))),
    },
    'Erro ao pesquisar ecommerces disponíveis',
  );
}
