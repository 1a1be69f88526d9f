import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import { XDatepickerInput, XDivider, XFormItem, XSelect } from '@team_tovi/kelpa';
import { FILTER_GROUPS } from '../rules/filter-groups';

const PERIODS = [
  { label: 'Hoje', value: '0' },
  { label: 'Daqui a 3 dias', value: '3' },
  { label: 'Daqui a 15 dias', value: '15' },
  { label: 'Daqui a 30 dias', value: '30' },
  { label: 'Daqui a 45 dias', value: '45' },
  { label: 'Qualquer', value: '' }, // `['']` filters nothing
];

interface Props {
  filter: ITaskFilter;
  onChange(filter: ITaskFilter): void;
}

/** Filters by the day on which the product was checked, and by that on which it expires. */
export function DateFilters({ filter, onChange }: Props) {
  // Without chosen days, the filter has no `dateBrigade` at all, and not an empty list.
  const { dateBrigade, ...withoutBrigade } = filter;
  return (
    <>
      <XDivider />
      <XFormItem label={FILTER_GROUPS.dateBrigade.title}>
        <XDatepickerInput
          type="range"
          title="Data de Brigada"
          subtitle="Selecione o intervalo desejado"
          confirmText="Aplicar"
          placeholder="dd/mm/aaaa - dd/mm/aaaa"
          format="dd/mm/yyyy"
          value={dateBrigade}
          onChange={(days) =>
            onChange(
              days?.length
                ? { ...filter, dateBrigade: days.map((day) => day.toISOString()) }
                : withoutBrigade,
            )
          }
        />
      </XFormItem>
      <XDivider />
      <XFormItem label={FILTER_GROUPS.dateValidity.title}>
        <XSelect
          icon="calendar-outline"
          modalTitle="Data de validade"
          confirmText="Aplicar data"
          options={PERIODS}
          value={filter.dateValidity[0] ?? ''}
          onChange={(period) => onChange({ ...filter, dateValidity: period ? [period.value] : [] })}
        />
      </XFormItem>
    </>
  );
}
