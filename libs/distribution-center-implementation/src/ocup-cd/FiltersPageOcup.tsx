import { useGoBack } from '@mobile/feature-kit';
import { FilterPage } from '../components/FilterPage';
import { ALL_POSITIONS, UNBLOCKED, useOcupCd } from './use-ocup-cd';

/** The filter of the centre's occupation: all places, or only those that aren't blocked. */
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
      // The choice counts at once. A user who goes back without applying it sees all places again.
      onBack={() => {
        resetFilters();
        goBack();
      }}
    />
  );
}
