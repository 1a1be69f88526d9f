import type { IInvoiceItem, IProduct } from '@mobile/ondra-br-common-components';
import type { CountedItem } from '../src/count/counted-item';

interface Line {
  sku?: number;
  /** That of the invoice. */
  unit?: string;
  /** With three decimals, as the service writes it. */
  invoiced?: string;
  /** Pieces in a pack. */
  pack?: string;
}

/** A line of an invoice with its product, for tests. */
export function aLine({ sku = 7, unit = 'UN', invoiced = '2.000', pack = '1' }: Line = {}) {
  const pieceUnit = unit === 'KG' ? 'KG' : 'UN';
  return {
    item: {
      sku: [String(sku).padStart(18, '0')],
      refs: ['789'], // the product's bar codes
      materialShortText: `PRODUTO ${sku}`,
      basicMeasurementUnit: unit,
      invoiceItemQuantity: invoiced,
    } as IInvoiceItem,
    product: { sku, ean: 789, basicUnit: pieceUnit, packingQuantity: pack } as IProduct,
  };
}

/** A counted product as it stands in the list, for tests. */
export const aRecord = (sku: number, quantity = '1', timeAddedList = '2026-03-02T10:00:00.000Z') =>
  ({
    ...aLine({ sku }).item,
    sku,
    countedItemQuantity: quantity,
    timeAddedList,
  }) as unknown as CountedItem;
