import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { FilterPage } from '../components/FilterPage';
import { useVolumePending, volumesOrKgLabel } from './use-volume-pending';

export function FiltersPage() {
  const { filters, setFilters, resetFilters, visibleRows, options, ...query } = useVolumePending();
  const areRowsLoaded = !query.isLoading && !query.hasFailed;
  const { push } = useNavigation();
  const goBack = useGoBack();
  return (
    <FilterPage
      query={query}
      filters={[
        {
          title: 'Fator',
          value: filters.factor,
          valueText: volumesOrKgLabel(filters, { forVolumes: 'Volume' }),
          options: ['VOLUME', 'KG'],
          onSelect: (factor) => setFilters({ ...filters, factor }),
        },
        {
          title: 'Depósito',
          value: filters.deposit,
          options: options.deposits ?? [],
          onSelect: (deposit) => setFilters({ ...filters, deposit }),
        },
        {
          title: 'Loja Destino',
          value: filters.store,
          options: options.stores ?? [],
          onSelect: (store) => setFilters({ ...filters, store }),
        },
        {
          title: 'Regional',
          value: filters.region,
          options: options.regions ?? [],
          onSelect: (region) => setFilters({ ...filters, region }),
        },
      ]}
      applyButton={{
        text: `Aplicar filtros${areRowsLoaded ? ` (${visibleRows.length}) resultados` : ''}`,
        disabled: visibleRows.length === 0,
        // Opened from several pages. Applying leads to the first, back to the one before.
        onClick: () => push('/distribution-center/vol-pending'),
      }}
      onClear={resetFilters}
      // Each choice counts at once. Going back without applying lifts the filters.
      onBack={() => {
        resetFilters();
        goBack();
      }}
    />
  );
}
