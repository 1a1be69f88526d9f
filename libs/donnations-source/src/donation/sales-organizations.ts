interface Option {
  value: string;
  label: string;
}

/** The sales organisations in whose name goods are given away. */
export const ORGANIZATIONS: Option[] = [
  { value: '4000', label: 'Lavrento - 4000' },
  { value: '4001', label: 'Dorsavine - 4001' },
  { value: '4002', label: 'Quenby - 4002' },
  { value: '4003', label: 'Molvaney - 4003' },
  { value: '4004', label: 'Vorn - 4004' },
];

/** The distribution channels ("canais"). Distribution centres, which are `CD` elsewhere, are only one of them. */
export const CD_CHANNELS: Option[] = [
  { value: '02', label: 'Lojas Varejo - 02' },
  { value: '03', label: 'Dorsavine Pellacor - 03' },
  { value: '19', label: 'Central Distribuição - 19' },
];

export const findLabel = (options: Option[], value?: string): string =>
  options.find((option) => option.value === value)?.label ?? '';
