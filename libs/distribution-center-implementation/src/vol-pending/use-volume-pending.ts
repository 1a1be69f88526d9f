import { createIndicator } from '../indicator/create-indicator';
import { parseFigure } from '../indicator/figures';

/** What one centre still owes to one store. Quantities may be texts. */
export interface IVolumePending {
  createdAt?: string;
  /** The centre. */
  store: string;
  /** The store that waits. */
  store_destin: string;
  name_store_destin: string;
  region: string;
  deposit: string;
  /** "24h", "48h", "72h" or "Acima de 72h". */
  delay: string;
  /** What is pending in each `Stage`, as volumes and in kilograms. */
  pen_vol_without_ot: number | string;
  pen_vol_toseparate: number | string;
  pen_vol_separated: number | string;
  pen_kg_without_ot: number | string;
  pen_kg_toseparate: number | string;
  pen_kg_separated: number | string;
}

export interface IVolumePendingFilters {
  /** The store that waits: the rows' `store_destin`, not their `store`. */
  store: string;
  deposit: string;
  region: string;
  /** "VOLUME" or "KG": what the quantities are shown in. */
  factor: string;
}

export const DEFAULT_FILTERS: IVolumePendingFilters = {
  store: '',
  deposit: '',
  region: '',
  factor: 'VOLUME',
};

/**
 * How far a delivery has come: `without_ot` has no order yet, `toseparate` is to be picked, `separated` is picked.
 */
type Stage = 'separated' | 'toseparate' | 'without_ot';

const TOTAL = 'Total';

/** Tabs, with the stages that each counts. */
export const STAGES: Record<string, Stage[]> = {
  [TOTAL]: ['separated', 'toseparate', 'without_ot'],
  'Sem OT': ['without_ot'],
  'A Separar': ['toseparate'],
  Separado: ['separated'],
};

/** The tabs that "Total" is made of. */
const PARTS = Object.keys(STAGES).filter((stage) => stage !== TOTAL);

/** NaN if one of them can't be read. */
export const sumAndConvertToNumber = (values: unknown[]): number =>
  values.reduce<number>((sum, value) => sum + Number(value), 0);

/**
 * What a row has in a tab's stages, as volumes or in kilograms. NaN if a quantity can't be read: the screens use
 * `volumeOf`.
 */
export function getCalcVol(
  stageTab: string,
  row: IVolumePending,
  { factor }: Pick<IVolumePendingFilters, 'factor'>,
): number {
  const unit = factor === 'VOLUME' ? 'vol' : 'kg';
  const stages = STAGES[stageTab] ?? [];
  return sumAndConvertToNumber(stages.map((stage) => row[`pen_${unit}_${stage}`]));
}

/** A quantity that can't be read counts as 0, and doesn't spoil the others. */
export const volumeOf = (
  stageTab: string,
  row: IVolumePending,
  filters: IVolumePendingFilters,
): number =>
  (stageTab === TOTAL ? PARTS : [stageTab]).reduce(
    (sum, part) => sum + parseFigure(getCalcVol(part, row, filters)),
    0,
  );

/** "Kg" if the user has chosen that, else `forVolumes`, which each page writes its way. */
export const volumesOrKgLabel = (
  { factor }: IVolumePendingFilters,
  { forVolumes }: { forVolumes: string },
): string => (factor === 'VOLUME' ? forVolumes : 'Kg');

/** Rows without a region have a card together. */
export const regionOf = ({ region }: IVolumePending): string => region ?? '';

const matchesFilter = (selected: string, value: string) => !selected || selected === value;

export const { Provider: VolumePendingProvider, useIndicator: useVolumePending } = createIndicator({
  endpoint: 'volume-pending',
  sendsStoreId: false,
  showsCreatedAt: true,
  defaultFilters: DEFAULT_FILTERS,
  firstTab: TOTAL,
  // The service sends all centres' rows. An empty id stands for all of them, a missing one for none.
  belongsToStore: ({ store }: IVolumePending, storeId) => storeId === '' || store === storeId,
  isVisible: (row: IVolumePending, { filters }) =>
    matchesFilter(filters.store, row.store_destin) &&
    matchesFilter(filters.region, row.region) &&
    matchesFilter(filters.deposit, row.deposit),
  filterOptions: {
    regions: ({ region }: IVolumePending) => region,
    stores: ({ store_destin }: IVolumePending) => store_destin,
    deposits: ({ deposit }: IVolumePending) => deposit,
  },
});
