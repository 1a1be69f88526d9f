import { formatDateOrEmpty, formatQuantity } from '@mobile/platform';

type Value = string | number | null;

/** Only what the caller passes is shown. Prices and `date` come as texts for the screen, such as "R$ 12,90". */
export interface ProductFacts {
  ean?: Value;
  sku?: Value;
  store?: Value;
  /** For modules that are built elsewhere. */
  newMinimumStock?: Value;
  stock?: Value;
  validityDate?: string | null;
  curve?: Value;
  competitor?: Value;
  price?: Value;
  priceOld?: Value;
  priceCurrent?: Value;
  qtyCounted?: number | null;
  qty?: Value;
  competitorPrice?: Value;
  ourPrice?: Value;
  date?: Value;
  /** Unit of sale, such as KG. Stock and quantities are then written as numbers in it. */
  unit?: string | null;
  /** Sold by weight. */
  weightVariable?: boolean | null;
}

export interface ProductDetail {
  label: string;
  value: Value;
  /** Cut off at the end of its line: the text is written by other people, and may be long. */
  oneLine?: boolean;
}

/** A null counts as given: the row shows that there is no value. */
const isGiven = (value: unknown) => value !== undefined;
const isFilled = (value: unknown) => Boolean(value);

/** In the order in which a row shows them. */
const DETAILS: {
  name: keyof ProductFacts;
  label: string;
  oneLine?: boolean;
  shown?(value: unknown): boolean;
  format?(value: Value, facts: ProductFacts): Value;
}[] = [
  { name: 'ean', label: 'EAN', shown: isFilled },
  { name: 'sku', label: 'SKU', shown: isFilled },
  { name: 'store', label: 'Loja', shown: isFilled },
  { name: 'newMinimumStock', label: 'Estoque mínimo novo' },
  { name: 'stock', label: 'Estoque', format: quantity },
  { name: 'validityDate', label: 'Data de validade', format: (day) => formatDateOrEmpty(day) },
  { name: 'curve', label: 'Curva', shown: (curve) => isGiven(curve) && curve !== '' },
  { name: 'competitor', label: 'Concorrente', oneLine: true },
  { name: 'price', label: 'Preço' },
  { name: 'priceOld', label: 'Preço anterior' },
  { name: 'priceCurrent', label: 'Preço atual' },
  { name: 'qtyCounted', label: 'Quantidade Total', format: quantity },
  { name: 'qty', label: 'Quantidade', format: quantity },
  { name: 'competitorPrice', label: 'Preço do Concorrente' },
  { name: 'ourPrice', label: 'Nosso Preço' },
  { name: 'date', label: 'Data' },
];

export function productDetails(facts: ProductFacts): ProductDetail[] {
  const details: ProductDetail[] = [];
  for (const { name, label, oneLine, shown = isGiven, format } of DETAILS) {
    const value = facts[name] as Value;
    if (shown(value))
      details.push({ label, value: format ? format(value, facts) : value, oneLine });
  }
  return details;
}

function quantity(value: Value, { unit, weightVariable }: ProductFacts): Value {
  return unit ? formatQuantity(value ?? 0, { weightVariable, unit }) : (value ?? '-');
}
