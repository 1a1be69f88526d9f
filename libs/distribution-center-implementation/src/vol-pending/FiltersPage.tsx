import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { FilterPage } from '../components/FilterPage';
import { unitOf, useVolumePending } from './state';

/** The filters of the pending volume. */
export function FiltersPage() {
  const { filters, setFilters, resetFilters, shown, options, ...asking } = useVolumePending();
  const isKnown = !asking.isLoading && !asking.hasFailed;
  const { push } = useNavigation();
  const goBack = useGoBack();
  return (
    <FilterPage
      of={asking}
      filters={[
        {
          title: 'Fator',
          value: filters.factor,
          text: unitOf(filters, 'Volume'),
          options: ['VOLUME', 'KG'],
          choose: (factor) => setFilters({ ...filters, factor }),
        },
        {
          title: 'Depósito',
          value: filters.deposit,
          options: options.deposits ?? [],
          choose: (deposit) => setFilters({ ...filters, deposit }),
        },
        {
          title: 'Loja Destino',
          value: filters.store,
          options: options.stores ?? [],
          choose: (store) => setFilters({ ...filters, store }),
        },
        {
          title: 'Regional',
          value: filters.region,
          options: options.regions ?? [],
          choose: (region) => setFilters({ ...filters, region }),
        },
      ]}
      apply={{
        text: `Aplicar filtros${isKnown ? ` (${shown.length}) resultados` : ''}`,
        disabled: shown.length === 0,
        onClick: () => push('/distribution-center/vol-pending'),
      }}
      clear={resetFilters}
      // Each choice counts at once. A user who goes back without applying the filters sees all quantities again.
      onBack={() => {
        resetFilters();
        goBack();
      }}
    />
  );
}
