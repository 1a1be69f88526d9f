import { useNavigation } from '@mobile/feature-kit';
import { createApplyButton } from '../components/apply-button';
import { FilterPage } from '../components/FilterPage';
import { useNfTrans } from './use-nf-trans';

export function NfTransFilterPage() {
  const { filters, setFilters, resetFilters, options, ...query } = useNfTrans();
  const { push } = useNavigation();
  // The filters may have been opened from one group's invoices. All ways lead to the list of groups.
  const leave = () => push('/distribution-center/nf-trans');
  return (
    <FilterPage
      query={query}
      filters={[
        {
          title: 'Data',
          days: filters.date,
          canBeEmpty: true,
          onApply: (date) => setFilters({ ...filters, date }),
        },
        {
          title: 'Regional',
          value: filters.region,
          options: options.regions ?? [],
          onSelect: (region) => setFilters({ ...filters, region }),
          onReset: () => setFilters({ ...filters, region: '' }),
        },
        {
          title: 'Loja',
          value: filters.store,
          options: options.stores ?? [],
          hasSearch: true,
          onSelect: (store) => setFilters({ ...filters, store }),
          onReset: () => setFilters({ ...filters, store: '' }),
        },
      ]}
      applyButton={{ ...createApplyButton(query), onClick: leave }}
      onClear={resetFilters}
      // Each choice counts at once. Going back without applying lifts the filters.
      onBack={() => {
        resetFilters();
        leave();
      }}
    />
  );
}
