import { useGoBack } from '@mobile/feature-kit';
import { FilterPage } from '../components/FilterPage';
import { ALL_POSITIONS, UNBLOCKED, useOcupCd } from './use-ocup-cd';

/** All places of the centre, or only those that aren't blocked. */
export function FiltersPageOcup() {
  const { filters, setFilters, resetFilters } = useOcupCd();
  const goBack = useGoBack();
  return (
    <FilterPage
      filters={[
        {
          title: 'Posições',
          value: filters.position,
          options: [ALL_POSITIONS, UNBLOCKED],
          onSelect: (position) => setFilters({ ...filters, position }),
        },
      ]}
      applyButton={{ text: 'Aplicar filtro', onClick: goBack }}
      onClear={resetFilters}
      // The choice counts at once. Going back without applying lifts it.
      onBack={() => {
        resetFilters();
        goBack();
      }}
    />
  );
}
