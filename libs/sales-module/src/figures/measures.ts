import type { ContextKey } from '../contexts/screen-contexts';

interface Measure {
  name: string;
  /** What the service calls it, and the key and words of its label. */
  key: string;
  label: [key: string, text: string];
  unit: 'money' | 'count' | 'percent';
  /** What is a share itself differs in points, everything else by a share of the former year. */
  compared: 'percent' | 'points';
  hasGoal: boolean;
  /** The measure whose sums tell how it splits over the sale types, where its own values can't be added up. */
  splitBy?: string;
  /** The column of those sums, where its name isn't plain. */
  sums?: string;
  /** Its card on the dashboard: in which column, and under a shorter name where there is no room for its own. */
  card?: { column: 0 | 1; title?: string };
  /** Lists that it can't be chosen for. */
  hiddenOn?: ContextKey[];
}

/**
 * All that is known of each measure: another one is an entry here, and nothing else. Its code stands in the stored
 * filters, so it can't be given again.
 */
const MEASURES = {
  1: {
    name: 'VendaBruta',
    key: 'gross',
    label: ['VOLUME_SALE', 'Venda Bruta'],
    unit: 'money',
    compared: 'percent',
    hasGoal: true,
    card: { column: 0 },
  },
  2: {
    name: 'VendaLiquida',
    key: 'net',
    label: ['NET_SALE', 'Venda Líquida'],
    unit: 'money',
    compared: 'percent',
    hasGoal: true,
    card: { column: 1, title: 'Venda Líq.' },
  },
  4: {
    name: 'QuantidadeVendida',
    key: 'qtdy_items',
    label: ['QUANTITY_SOLD', 'Quantidade Vendida'],
    unit: 'count',
    compared: 'percent',
    hasGoal: true,
    hiddenOn: ['flags', 'stores'],
  },
  5: {
    name: 'Margem',
    key: 'margin',
    label: ['MARGIN', 'Margem'],
    unit: 'percent',
    compared: 'points',
    hasGoal: true,
    splitBy: 'mass',
    sums: 'Valor Massa',
    card: { column: 0 },
  },
  6: {
    name: 'MassaDeMargem',
    key: 'mass',
    label: ['MARGIN_MASS', 'Massa De Margem'],
    unit: 'money',
    compared: 'percent',
    hasGoal: true,
    sums: 'Valor Massa',
    card: { column: 1, title: 'Massa' },
  },
  7: {
    name: 'Clientes',
    key: 'clients',
    label: ['CUSTOMERS', 'Clientes'],
    unit: 'count',
    compared: 'percent',
    hasGoal: false,
    sums: 'Qtd. Clientes',
    card: { column: 0 },
  },
  8: {
    name: 'TicketMedio',
    key: 'average_ticket',
    label: ['AVERAGE_TICKET', 'Ticket Médio'],
    unit: 'money',
    compared: 'percent',
    hasGoal: false,
    card: { column: 1 },
  },
} as const satisfies Record<string, Measure>;

type Known = typeof MEASURES;
type Code = keyof Known;
export type MeasureKey = Known[Code]['key'];
type KnownMeasure = Measure & { key: MeasureKey; splitBy?: MeasureKey };

const all: Record<Code, KnownMeasure> = MEASURES;

export const measures = Object.entries(all).map(([code, it]) => ({ ...it, code: Number(code) }));

/** Nothing for a code that no service sends. */
export const measureOf = (code?: number): KnownMeasure | undefined => all[code as Code];

/** By the name under which a screen shows it. */
export const measureCalled = (text: string): KnownMeasure | undefined =>
  measures.find(({ label, card }) => label[1] === text || card?.title === text);

/** The codes by name. The average sale has one, though no service sends it. */
export const FilterParam = {
  ...(Object.fromEntries(measures.map(({ name, code }) => [name, code])) as {
    [Each in Code as Known[Each]['name']]: Each;
  }),
  VendaMedia: 3,
} as const;

/** The service's names by code. */
export const seeBy = Object.fromEntries(measures.map(({ code, key }) => [code, key])) as Partial<
  Record<number, MeasureKey>
>;

export const measureTexts = Object.fromEntries(measures.map(({ label }) => label)) as Record<
  Known[Code]['label'][0],
  string
>;

/** Keys of their labels by code. */
export const measureLabels = Object.fromEntries(
  measures.map(({ code, label }) => [code, label[0]]),
) as Record<number, string>;
