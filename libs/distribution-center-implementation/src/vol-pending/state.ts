import { figure } from '../components/format';
import { createIndicator } from '../indicator/create-indicator';

/** What one centre still owes to one store. Quantities may be texts. */
export interface IVolumePending {
  createdAt?: string;
  /** The centre. */
  store: string;
  store_destin: string;
  name_store_destin: string;
  region: string;
  deposit: string;
  /** "24h", "48h", "72h" or "Acima de 72h". */
  delay: string;
  pen_vol_without_ot: number | string;
  pen_vol_toseparate: number | string;
  pen_vol_separated: number | string;
  pen_kg_without_ot: number | string;
  pen_kg_toseparate: number | string;
  pen_kg_separated: number | string;
}

export interface IVolumePendingFilters {
  store: string;
  deposit: string;
  region: string;
  factor: string;
}

export const DEFAULT_FILTERS: IVolumePendingFilters = {
  store: '',
  deposit: '',
  region: '',
  factor: 'VOLUME',
};

type Stage = 'separated' | 'toseparate' | 'without_ot';

export const STAGES: Record<string, Stage[]> = {
  Total: ['separated', 'toseparate', 'without_ot'],
  'Sem OT': ['without_ot'],
  'A Separar': ['toseparate'],
  Separado: ['separated'],
};

/** Not a number as soon as one of the values can't be read. */
export const sumAndConvertToNumber = (values: unknown[]): number =>
  values.reduce<number>((sum, value) => sum + Number(value), 0);

export function getCalcVol(
  section: string,
  row: IVolumePending,
  { factor }: Pick<IVolumePendingFilters, 'factor'>,
): number {
  const unit = factor === 'VOLUME' ? 'vol' : 'kg';
  const stages = STAGES[section] ?? [];
  return sumAndConvertToNumber(stages.map((stage) => row[`pen_${unit}_${stage}`]));
}

/** For the screens, where one figure that can't be read must not spoil the sum. */
export const volumeOf = (
  section: string,
  row: IVolumePending,
  filters: IVolumePendingFilters,
): number => figure(getCalcVol(section, row, filters));

const passes = (wanted: string, value: string) => !wanted || wanted === value;

export const { Provider: VolumePendingProvider, useIndicator: useVolumePending } = createIndicator({
  family: 'volume-pending',
  byStore: false,
  isDated: true,
  defaults: DEFAULT_FILTERS,
  firstTab: 'Total',
  isOwn: ({ store }: IVolumePending, storeId) => passes(storeId, store),
  pass: (row: IVolumePending, { filters }) =>
    passes(filters.store, row.store_destin) &&
    passes(filters.region, row.region) &&
    passes(filters.deposit, row.deposit),
  options: {
    regions: ({ region }: IVolumePending) => region,
    stores: ({ store_destin }: IVolumePending) => store_destin,
    deposits: ({ deposit }: IVolumePending) => deposit,
  },
});
