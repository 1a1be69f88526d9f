import type { ContextKey } from '../contexts/screen-contexts';

interface Measure {
  /** Its member in `FilterParam`. */
  name: string;
  /** What the service calls it. */
  key: string;
  /** Under which the screens' texts have the label. */
  textKey: string;
  label: string;
  unit: 'money' | 'count' | 'percent';
  /** How it differs from last year: a margin by points ("+1.50pp"), everything else in percent. */
  changeType: 'percent' | 'points';
  hasGoal: boolean;
  /**
   * For a margin, which can't be added up: the measure whose sums show how it splits over the sale types. Average tickets
   * are added up all the same.
   */
  sharesKey?: string;
  /** The title of the sums by sale type, where it isn't "Valor Venda". */
  totalsTitle?: string;
  /** Its card on the dashboard: in which column, and with a shorter title where the label has no room. */
  card?: { column: 0 | 1; title?: string };
  /** Lists whose filter page doesn't offer it. */
  hiddenOn?: ContextKey[];
}

/**
 * The measures, by the code that stands in the stored filters: a code can't be given again.
 *
 * A measure that the service sends ready-made only needs an entry here. The sandbox sends it from
 * `sandbox/services/sales/figures.ts`.
 *
 * One that is derived from others, such as the items a client buys, also needs:
 * - `parseFigures` in data/parse-rows.ts to work it out, for each row and each sale type. Goals don't pass there, so it
 *   has `hasGoal: false`.
 * - `buildSort` in data/sales-requests.ts to sort products by another key, which the service knows.
 * - a `sharesKey` that can be added up.
 */
const MEASURES = {
  1: {
    name: 'VendaBruta',
    key: 'gross',
    textKey: 'VOLUME_SALE',
    label: 'Venda Bruta',
    unit: 'money',
    changeType: 'percent',
    hasGoal: true,
    card: { column: 0 },
  },
  2: {
    name: 'VendaLiquida',
    key: 'net',
    textKey: 'NET_SALE',
    label: 'Venda Líquida',
    unit: 'money',
    changeType: 'percent',
    hasGoal: true,
    card: { column: 1, title: 'Venda Líq.' },
  },
  4: {
    name: 'QuantidadeVendida',
    key: 'qtdy_items',
    textKey: 'QUANTITY_SOLD',
    label: 'Quantidade Vendida',
    unit: 'count',
    changeType: 'percent',
    hasGoal: true,
    hiddenOn: ['flags', 'stores'],
  },
  5: {
    name: 'Margem',
    key: 'margin',
    textKey: 'MARGIN',
    label: 'Margem',
    unit: 'percent',
    changeType: 'points',
    hasGoal: true,
    sharesKey: 'mass',
    totalsTitle: 'Valor Massa',
    card: { column: 0 },
  },
  6: {
    name: 'MassaDeMargem',
    key: 'mass',
    textKey: 'MARGIN_MASS',
    label: 'Massa De Margem',
    unit: 'money',
    changeType: 'percent',
    hasGoal: true,
    totalsTitle: 'Valor Massa',
    card: { column: 1, title: 'Massa' },
  },
  7: {
    name: 'Clientes',
    key: 'clients',
    textKey: 'CUSTOMERS',
    label: 'Clientes',
    unit: 'count',
    changeType: 'percent',
    hasGoal: false,
    totalsTitle: 'Qtd. Clientes',
    card: { column: 0 },
  },
  8: {
    name: 'TicketMedio',
    key: 'average_ticket',
    textKey: 'AVERAGE_TICKET',
    label: 'Ticket Médio',
    unit: 'money',
    changeType: 'percent',
    hasGoal: false,
    card: { column: 1 },
  },
} as const satisfies Record<string, Measure>;

type Known = typeof MEASURES;
type Code = keyof Known;
export type MeasureKey = Known[Code]['key'];
type KnownMeasure = Measure & { key: MeasureKey; sharesKey?: MeasureKey };

const measuresByCode: Record<Code, KnownMeasure> = MEASURES;

export const measures = Object.entries(measuresByCode).map(([code, measure]) => ({
  ...measure,
  code: Number(code),
}));

/** Nothing for an unknown code, and for 3 (see `FilterParam`). */
export const measureByCode = (code?: number): KnownMeasure | undefined =>
  measuresByCode[code as Code];

/** By its label, or by the title of its card. */
export const measureByLabel = (text: string): KnownMeasure | undefined =>
  measures.find(({ label, card }) => label === text || card?.title === text);

/** The codes by name. 3 is the average sale, which no service sends and no filter offers. */
export const FilterParam = {
  ...(Object.fromEntries(measures.map(({ name, code }) => [name, code])) as {
    [Each in Code as Known[Each]['name']]: Each;
  }),
  VendaMedia: 3,
} as const;

/** The service's names (`key`) by code. */
export const seeBy = Object.fromEntries(measures.map(({ code, key }) => [code, key])) as Partial<
  Record<number, MeasureKey>
>;

export const measureTexts = Object.fromEntries(
  measures.map(({ textKey, label }) => [textKey, label]),
) as Record<Known[Code]['textKey'], string>;

export const measureTextKeys = Object.fromEntries(
  measures.map(({ code, textKey }) => [code, textKey]),
) as Record<number, string>;
