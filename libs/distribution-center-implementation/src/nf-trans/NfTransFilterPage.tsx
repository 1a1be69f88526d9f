import { useNavigation } from '@mobile/feature-kit';
import { FilterPage } from '../components/FilterPage';
import { applyText } from '../components/results-text';
import { useNfTrans } from './state';

export function NfTransFilterPage() {
  const { filters, setFilters, resetFilters, hasFilter, shown, options } = useNfTrans();
  const { push } = useNavigation();
  const leave = () => push('/distribution-center/nf-trans');
  return (
    <FilterPage
      filters={[
        {
          title: 'Data',
          days: filters.date,
          canBeEmpty: true,
          apply: (date) => setFilters({ ...filters, date }),
        },
        {
          title: 'Regional',
          value: filters.region,
          options: options.regions ?? [],
          choose: (region) => setFilters({ ...filters, region }),
          reset: () => setFilters({ ...filters, region: '' }),
        },
        {
          title: 'Loja',
          value: filters.store,
          options: options.stores ?? [],
          hasSearch: true,
          choose: (store) => setFilters({ ...filters, store }),
          reset: () => setFilters({ ...filters, store: '' }),
        },
      ]}
      apply={{
        text: applyText(hasFilter, shown.length),
        disabled: shown.length === 0,
        onClick: leave,
      }}
      clear={resetFilters}
      onBack={() => {
        resetFilters();
        leave();
      }}
    />
  );
}
