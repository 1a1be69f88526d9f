import { useErrorNotice, useFetch } from '@mobile/feature-kit';
import type { FilterOptions } from '@mobile/task-kind';
import { filterOptions, type IValues } from '../kinds/filter-options';
import { taskFilterCapabilities as valuesPipeline } from '../pipelines/pipelines';
import { fetchRows } from './fetch-rows';
import { useChosenStores, useResume } from './resume';

/**
 * What a kind's tasks can be filtered by. Until the service has told which brands, origins and sectors the tasks have,
 * those of the kind that was filtered last can be chosen.
 */
export function useFilterOptions(kind: string): FilterOptions {
  const stores = useChosenStores();
  const { filterValues, setFilterValues } = useResume();
  const { data, hasFailed } = useFetch({
    queryKey: ['filter options', stores, kind],
    async queryFn({ readFrom }) {
      const pipeline = valuesPipeline(stores, kind);
      const [values = {}] = await fetchRows<IValues>(readFrom, stores, pipeline);
      setFilterValues(values);
      return values;
    },
  });
  useErrorNotice(hasFailed, 'Erro ao pesquisar os filtros disponíveis.');
  return filterOptions(kind, data ?? filterValues);
}
