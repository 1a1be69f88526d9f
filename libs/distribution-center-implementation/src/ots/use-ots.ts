import { createIndicator } from '../indicator/create-indicator';

/** A transport order ("OT") that nobody has finished: something in the warehouse has to be moved. */
export interface IOtPending {
  /** When the service counted the orders. The order's own day is `created_at_ot`. */
  createdAt?: string;
  store: string;
  /** "A" storage, "R" replenishment, "E" extraction. */
  type_operation: string;
  /** The order's own date, "22/12/2026". */
  created_at_ot: string;
  ot_numer: string;
  /** The kind of storage that the goods leave. `type_deposit_destin` is where they go. */
  type_origin: string;
  type_origin_desc: string;
  type_deposit_destin: string;
  type_deposit_destin_desc: string;
}

/** The date of an order. Those without one have a card together. */
export const dateOf = ({ created_at_ot }: IOtPending): string => created_at_ot ?? '';

interface Operation {
  label: string;
  code: string;
  /** Its colour in the ring. */
  color: string;
  /** The colour of the tag in the page's header. */
  tag: 'green' | 'sky-blue' | 'red';
  /** The colour of the tag on an order's card: "error" is red, and no failure. */
  state: 'success' | 'info' | 'error';
}

/** An order of an unknown type has this tag, too. But only the tab "Total" lists it. */
export const STORAGE: Operation = {
  label: 'Armazenamento',
  code: 'A',
  color: '#EB4849',
  tag: 'red',
  state: 'error',
};

/** The types of orders, in the order of the ring, with the colours for the ring and the tags. */
export const OPERATIONS: Operation[] = [
  { label: 'Extração', code: 'E', color: '#11A279', tag: 'green', state: 'success' },
  { label: 'Reabastecimento', code: 'R', color: '#4A96FF', tag: 'sky-blue', state: 'info' },
  STORAGE,
];

export const TOTAL = 'Total';
export const OT_TABS = [TOTAL, 'Armazenamento', 'Reabastecimento', 'Extração'];

/** Whether an order is in a tab. "Total" has all of them. */
export function applyFilterSection({ type_operation }: IOtPending, tab: string): boolean {
  const operation = OPERATIONS.find(({ label }) => label === tab);
  return !operation || operation.code === type_operation;
}

/** `useOts` gives the pages the orders, and what the chosen tab leaves of them. */
export const { Provider: OtsProvider, useIndicator: useOts } = createIndicator({
  endpoint: 'ots-pending',
  sendsStoreId: true,
  showsTimeOfCount: true,
  defaultFilters: {},
  firstTab: TOTAL,
  // The service is asked for one centre. Should it send rows of others, they are dropped.
  isVisible: (row: IOtPending, { tab, storeId }) =>
    row.store === storeId && applyFilterSection(row, tab),
  filterOptions: {},
});
