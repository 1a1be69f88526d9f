import { createIndicator } from '../indicator/create-indicator';

/** An invoice on its way to a store. */
export interface INfTrans {
  /** When the service counted the figures. */
  createdAt?: string;
  /** The invoice's own day, "DD/MM/YYYY". */
  nf_created_at: string;
  region_store_destin: string;
  store_destin: string;
  nf_value: string;
  nf_number: string;
  nf_status: string;
  /** The code of its shipment. */
  code: string;
  sap_control_number: string;
}

export interface INfFilters {
  date: Date[];
  region: string;
  store: string;
}

export const DEFAULT_FILTERS: INfFilters = { date: [], region: '', store: '' };

/**
 * The midnight with which "02/03/2026" begins on this device. NaN, which is in no period, for a text that is no day.
 */
function parseDay(text: string): number {
  const [, day, month, year] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(text) ?? [];
  return new Date(Number(year), Number(month) - 1, Number(day)).getTime();
}

/**
 * Only one filter counts: the period before the region, the region before the store. A single day stands for all
 * invoices since.
 */
export function passesFilter(row: INfTrans, { date, region, store }: INfFilters): boolean {
  const [from, to = new Date()] = date;
  if (from) {
    const day = parseDay(row.nf_created_at);
    return day >= from.getTime() && day <= to.getTime();
  }
  if (region) return row.region_store_destin === region;
  return !store || row.store_destin === store;
}

export const { Provider: NfTransProvider, useIndicator: useNfTrans } = createIndicator({
  endpoint: 'nf-trans',
  sendsStoreId: true,
  showsCreatedAt: true,
  defaultFilters: DEFAULT_FILTERS,
  firstTab: 'Data', // the tabs only say by what the invoices are grouped
  isVisible: (row: INfTrans, { filters }) => passesFilter(row, filters),
  filterOptions: {
    regions: ({ region_store_destin }: INfTrans) => region_store_destin,
    stores: ({ store_destin }: INfTrans) => store_destin,
  },
});
