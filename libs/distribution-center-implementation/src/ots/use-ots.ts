import { createIndicator } from '../indicator/create-indicator';

/** An unfinished transport order ("OT"): something in the warehouse has to be moved. */
export interface IOtPending {
  /** When the service counted the orders. */
  createdAt?: string;
  store: string;
  /** "A" storage, "R" replenishment, "E" extraction. */
  type_operation: string;
  /** The order's own date, "22/12/2026". */
  created_at_ot: string;
  ot_numer: string;
  /** The kind of storage that the goods leave; `type_deposit_destin` is where they go. */
  type_origin: string;
  type_origin_desc: string;
  type_deposit_destin: string;
  type_deposit_destin_desc: string;
}

/** Orders without a date have a card together. */
export const dateOf = ({ created_at_ot }: IOtPending): string => created_at_ot ?? '';

interface Operation {
  label: string;
  code: string;
  /** In the ring. */
  color: string;
  /** The tag's colour in the page's header. */
  tag: 'green' | 'sky-blue' | 'red';
  /** The tag's colour on an order's card: "error" is just red. */
  state: 'success' | 'info' | 'error';
}

/** Unknown types have this tag, too, but only the tab "Total" lists them. */
export const STORAGE: Operation = {
  label: 'Armazenamento',
  code: 'A',
  color: '#EB4849',
  tag: 'red',
  state: 'error',
};

/** The types of orders, in the order of the ring. */
export const OPERATIONS: Operation[] = [
  { label: 'Extração', code: 'E', color: '#11A279', tag: 'green', state: 'success' },
  { label: 'Reabastecimento', code: 'R', color: '#4A96FF', tag: 'sky-blue', state: 'info' },
  STORAGE,
];

export const TOTAL = 'Total';
export const OT_TABS = [TOTAL, 'Armazenamento', 'Reabastecimento', 'Extração'];

/** In spite of its name, tells whether one order is in a tab. "Total" has all of them. */
export function applyFilterSection({ type_operation }: IOtPending, tab: string): boolean {
  const operation = OPERATIONS.find(({ label }) => label === tab);
  return !operation || operation.code === type_operation;
}

export const { Provider: OtsProvider, useIndicator: useOts } = createIndicator({
  endpoint: 'ots-pending',
  sendsStoreId: true,
  showsCreatedAt: true,
  defaultFilters: {},
  firstTab: TOTAL,
  // The service is asked for one centre. Rows of others are dropped all the same.
  isVisible: (row: IOtPending, { tab, storeId }) =>
    row.store === storeId && applyFilterSection(row, tab),
  filterOptions: {},
});
