import { type Product, productsOf, productWith, type Trait } from '../../group/products';
import { erpSku } from '../gateway/codes';
import { type Delivery, deliveries } from './deliveries';

type Line = [product: Product, unit: 'UN' | 'KG' | 'FD', quantity: number];

/** The invoice that tests count to its end: by the piece (`UN`), by weight (`KG`) and in packs (`FD`). */
const SHORT: [Trait, Line[1], number][] = [
  ['plain', 'UN', 24],
  ['onOffer', 'UN', 36],
  ['longName', 'UN', 12],
  ['weighed', 'KG', 10.5],
  ['pack', 'FD', 2],
  ['suppliedByMaker', 'FD', 5],
];

/** One product stands on two lines. */
const ODD: typeof SHORT = [
  ['plain', 'UN', 24],
  ['onOffer', 'UN', 6],
  ['plain', 'UN', 12],
  ['longName', 'UN', 12],
];

const GIVEN = new Map([
  [deliveries.short.number, SHORT],
  [deliveries.odd.number, ODD],
]);

function linesOf({ number, lines, store }: Delivery): Line[] {
  const given = GIVEN.get(number);
  if (given) return given.map(([trait, unit, quantity]) => [productWith(trait), unit, quantity]);
  return productsOf(store)
    .filter(({ trait }) => trait !== 'inactive')
    .slice(0, lines)
    .map((product, place) => {
      if (product.unit === 'KG') return [product, 'KG', 4.5 + (place % 9) * 1.5];
      return place % 3 ? [product, 'FD', 1 + (place % 5)] : [product, 'UN', product.pack];
    });
}

function codesOf({ ean, packEan, sku }: Product, { number }: Delivery): string[] {
  // One line of the odd invoice doesn't list its own SKU.
  const lacksSku = number === deliveries.odd.number && sku === productWith('onOffer').sku;
  return [ean, packEan, !lacksSku && sku].filter(Boolean).map(String);
}

export const itemsOf = (delivery: Delivery) =>
  linesOf(delivery).map(([product, unit, quantity]) => ({
    sku: [erpSku(product)],
    refs: codesOf(product, delivery),
    materialShortText: product.name.toUpperCase(),
    basicMeasurementUnit: unit,
    invoiceItemQuantity: quantity.toFixed(3),
    palletBase: '10',
    palletHeight: '6',
    palletQuantity: '60',
  }));
