/*
 * Makes up the items of a delivery's invoice. Two invoices have fixed lines, found by their
 * number; for the others the lines come from the products of the store, by position, so the same
 * products in the same order give the same invoice. Each line then becomes an item with its codes
 * and a quantity as text.
 */
import {
  findProductByTrait,
  getProductsOfStore,
  type Product,
  type Trait,
} from '../../group/products';
import { formatErpSku } from '../gateway/codes';
import { type Delivery, deliveries } from './deliveries';

type Line = [product: Product, unit: 'UN' | 'KG' | 'FD', quantity: number];

/** The invoice that tests count to its end: by the piece (`UN`), by weight (`KG`) and in packs (`FD`). */
const SHORT: [Trait, Line[1], number][] = [
  ['plain', 'UN', 24],
  ['onOffer', 'UN', 36],
  ['longName', 'UN', 12],
  ['weighed', 'KG', 10.5],
  ['packOfTwelve', 'FD', 2],
  ['suppliedByMaker', 'FD', 5],
];

const DUPLICATE_PRODUCT: typeof SHORT = [
  ['plain', 'UN', 24],
  ['onOffer', 'UN', 6],
  ['plain', 'UN', 12],
  ['longName', 'UN', 12],
];

const LINES_BY_INVOICE = new Map([
  [deliveries.short.number, SHORT],
  [deliveries.odd.number, DUPLICATE_PRODUCT],
]);

function createLines({ number, lines, store }: Delivery): Line[] {
  const fixed = LINES_BY_INVOICE.get(number);
  if (fixed)
    return fixed.map(([trait, unit, quantity]) => [findProductByTrait(trait), unit, quantity]);
  // Gives fewer than `lines` if the store has too few products.
  return getProductsOfStore(store)
    .filter(({ trait }) => trait !== 'inactive')
    .slice(0, lines)
    .map((product, index) => {
      if (product.unit === 'KG') return [product, 'KG', 4.5 + (index % 9) * 1.5];
      // Every third line, from the first, is one pack's worth of pieces; index 4 gives 1 + 4 = 5
      // packs.
      return index % 3 ? [product, 'FD', 1 + (index % 5)] : [product, 'UN', product.packSize];
    });
}

function getCodes({ ean, packEan, sku }: Product, { number }: Delivery): string[] {
  // Works only while `DUPLICATE_PRODUCT` contains `onOffer`.
  const lacksSku = number === deliveries.odd.number && sku === findProductByTrait('onOffer').sku;
  return [ean, packEan, !lacksSku && sku].filter(Boolean).map(String);
}

export const createInvoiceItems = (delivery: Delivery) =>
  createLines(delivery).map(([product, unit, quantity]) => ({
    sku: [formatErpSku(product)],
    refs: getCodes(product, delivery),
    materialShortText: product.name.toUpperCase(),
    basicMeasurementUnit: unit,
    invoiceItemQuantity: quantity.toFixed(3),
    palletBase: '10',
    palletHeight: '6',
    palletQuantity: '60',
  }));
