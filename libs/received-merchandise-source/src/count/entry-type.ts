import type { IProduct } from '@mobile/ondra-br-common-components';
import type { CountedItem, EntryType } from './counted-item';
import { isByPack, isPack } from './units';

/** Whether the code is the product's number, its own bar code or that of a pack. */
export function entryTypeOf(code: string, { sku, ean, saleUnit }: IProduct): EntryType {
  if (Number(code) === Number(sku)) return 'sku';
  // `ean` belongs to the unit in which the product is sold, which may be a pack. All other codes count pieces.
  return Number(code) === Number(ean) && isPack(saleUnit) ? 'dun14' : 'ean';
}

/**
 * A product is counted by the piece or by the pack, never both. Gives the objection when its count was begun the other
 * way.
 */
export function objectionToEntryType(type?: EntryType, previous?: CountedItem): string | undefined {
  if (!previous?.entryType) return undefined;
  const wasPack = isByPack(previous.entryType);
  if (wasPack === isByPack(type)) return undefined;
  return `Você iniciou a contagem utilizando o ${wasPack ? 'DUN14' : 'EAN/SKU'}`;
}
