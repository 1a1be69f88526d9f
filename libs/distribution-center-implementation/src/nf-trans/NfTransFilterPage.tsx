import { useNavigation } from '@mobile/feature-kit';
import { applyButton } from '../components/apply-button';
import { FilterPage } from '../components/FilterPage';
import { useNfTrans } from './state';

/** The filters of the invoices on their way. */
export function NfTransFilterPage() {
  const { filters, setFilters, resetFilters, options, ...state } = useNfTrans();
  const { push } = useNavigation();
  const leave = () => push('/distribution-center/nf-trans');
  return (
    <FilterPage
      of={state}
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
      apply={{ ...applyButton(state), onClick: leave }}
      clear={resetFilters}
      // Each choice counts at once. A user who goes back without applying the filters gets the whole list.
      onBack={() => {
        resetFilters();
        leave();
      }}
    />
  );
}
