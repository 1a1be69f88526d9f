import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { isSameCode } from '@mobile/platform';
import { entryKey } from './entry-key';

interface Looked {
  SKU: string | number;
  LOJA: string;
  /** What the ERP has of the product. */
  found: IBrigadeEntry[];
}

/**
 * The collected entries after a look at a product: new ones come first. Without any in the ERP, the product's go, of
 * both places. What stays as it was is the same list.
 */
export function collect(collected: IBrigadeEntry[], { SKU, LOJA, found }: Looked): IBrigadeEntry[] {
  if (found.length === 0) {
    const staying = collected.filter((entry) => !isSameCode(entry.SKU, SKU) || entry.LOJA !== LOJA);
    return staying.length < collected.length ? staying : collected;
  }
  const known = new Set(collected.map(entryKey));
  const added = found.filter((entry) => !known.has(entryKey(entry)));
  return added.length > 0 ? [...added, ...collected] : collected;
}
