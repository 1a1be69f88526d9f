import { useNavigation } from '@mobile/feature-kit';
import { createApplyButton } from '../components/apply-button';
import { FilterPage } from '../components/FilterPage';
import { DISCHARGES, ORIGINS, useVehicleSchedule } from './use-vehicle-schedule';

export function VehicleScheduleFilterPage() {
  const { filters, setFilters, resetFilters, options, ...query } = useVehicleSchedule();
  const { filterDate, setFilterDate } = query;
  const { push } = useNavigation();
  const { suppliers = [], deposits = [] } = options;
  // Opened from several pages, but both ways out lead to the first.
  const leave = () => push('/distribution-center/vehicle-scheduling');
  const createFilter = (title: string, name: keyof typeof filters, offered: string[]) => ({
    title,
    value: filters[name],
    options: offered,
    hasSearch: name === 'supplier',
    onSelect: (option: string) => setFilters({ ...filters, [name]: option }),
    onReset: () => setFilters({ ...filters, [name]: '' }),
  });
  return (
    <FilterPage
      query={query}
      filters={[
        { title: 'Data', days: filterDate, canBeEmpty: false, onApply: setFilterDate },
        createFilter('Tipo de descarga', 'type_discharge', Object.keys(DISCHARGES)),
        createFilter('Origem do agendamento', 'origin_schedule', Object.keys(ORIGINS)),
        ...(suppliers.length > 0 ? [createFilter('Fornecedor', 'supplier', suppliers)] : []),
        ...(deposits.length > 0 ? [createFilter('Deposito', 'deposit', deposits)] : []),
      ]}
      applyButton={{ ...createApplyButton(query), onClick: leave }}
      onClear={resetFilters}
      // Each choice counts at once. Going back without applying lifts all but the period.
      onBack={() => {
        resetFilters();
        leave();
      }}
    />
  );
}
