import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { isSameCode } from '@mobile/platform';
import { entryKey } from './entry-key';

interface Looked {
  SKU: string | number;
  LOJA: string;
  /** What the ERP has of the product. */
  found: IBrigadeEntry[];
  /** The collected entries when the ERP was asked. That it has none says nothing of those that came since. */
  before?: IBrigadeEntry[];
}

/**
 * The collected entries after a look at a product: new ones come first. Without any in the ERP, the product's go, of
 * both places. What stays as it was is the same list.
 */
export function collect(
  collected: IBrigadeEntry[],
  { SKU, LOJA, found, before = collected }: Looked,
): IBrigadeEntry[] {
  if (found.length === 0) {
    const gone = new Set(
      before.filter((it) => isSameCode(it.SKU, SKU) && it.LOJA === LOJA).map(entryKey),
    );
    const staying = collected.filter((entry) => !gone.has(entryKey(entry)));
    return staying.length < collected.length ? staying : collected;
  }
  const known = new Set(collected.map(entryKey));
  const added = found.filter((entry) => !known.has(entryKey(entry)));
  return added.length > 0 ? [...added, ...collected] : collected;
}
