import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { isSameCode } from '@mobile/platform';
import { entryKey } from './entry-key';

interface FetchedEntries {
  SKU: string | number;
  LOJA: string;
  found: IBrigadeEntry[];
  /** The collected entries when the ERP was asked. Its answer says nothing about entries that were added since. */
  collectedBefore?: IBrigadeEntry[];
}

/**
 * Updates the device's collected entries with the ERP's answer about a product. Known ones stay as they are, new
 * ones are put first. An answer is about the sales floor or the stockroom, so entries that it lacks may be in the other
 * one, and stay. Only an empty answer counts for the whole store. Gives the very same list when nothing changes.
 */
export function updateCollected(
  collected: IBrigadeEntry[],
  { SKU, LOJA, found, collectedBefore = collected }: FetchedEntries,
): IBrigadeEntry[] {
  if (found.length === 0) {
    const gone = new Set(
      collectedBefore
        .filter((entry) => isSameCode(entry.SKU, SKU) && entry.LOJA === LOJA)
        .map(entryKey),
    );
    const staying = collected.filter((entry) => !gone.has(entryKey(entry)));
    return staying.length < collected.length ? staying : collected;
  }
  const known = new Set(collected.map(entryKey));
  const added = found.filter((entry) => !known.has(entryKey(entry)));
  return added.length > 0 ? [...added, ...collected] : collected;
}
