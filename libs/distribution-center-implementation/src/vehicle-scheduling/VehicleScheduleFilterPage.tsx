import { useNavigation } from '@mobile/feature-kit';
import { applyButton } from '../components/apply-button';
import { FilterPage } from '../components/FilterPage';
import { DISCHARGES, ORIGINS, useVehicleSchedule } from './state';

/** The filters of the suppliers' appointments. */
export function VehicleScheduleFilterPage() {
  const { filters, setFilters, resetFilters, options, ...state } = useVehicleSchedule();
  const { filterDate, setFilterDate } = state;
  const { push } = useNavigation();
  const { suppliers = [], deposits = [] } = options;
  const leave = () => push('/distribution-center/vehicle-scheduling');
  const oneOf = (title: string, name: keyof typeof filters, offered: string[]) => ({
    title,
    value: filters[name],
    options: offered,
    hasSearch: name === 'supplier',
    choose: (option: string) => setFilters({ ...filters, [name]: option }),
    reset: () => setFilters({ ...filters, [name]: '' }),
  });
  return (
    <FilterPage
      of={state}
      filters={[
        { title: 'Data', days: filterDate, canBeEmpty: false, apply: setFilterDate },
        oneOf('Tipo de descarga', 'type_discharge', Object.keys(DISCHARGES)),
        oneOf('Origem do agendamento', 'origin_schedule', Object.keys(ORIGINS)),
        ...(suppliers.length > 0 ? [oneOf('Fornecedor', 'supplier', suppliers)] : []),
        ...(deposits.length > 0 ? [oneOf('Deposito', 'deposit', deposits)] : []),
      ]}
      apply={{ ...applyButton(state), onClick: leave }}
      clear={resetFilters}
      // Each choice counts at once. A user who goes back without applying the filters gets all appointments of the
      // period.
      onBack={() => {
        resetFilters();
        leave();
      }}
    />
  );
}
