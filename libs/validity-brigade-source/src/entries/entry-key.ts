import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';

/** Identifies an entry: by when it was made, its product and its store. */
export const entryKey = ({ DATA, HORA, SKU, LOJA }: IBrigadeEntry): string =>
  `${DATA}${String(HORA).padStart(6, '0')}${SKU}${LOJA}`;

export const withoutEntry = (entries: IBrigadeEntry[], removed: IBrigadeEntry): IBrigadeEntry[] =>
  entries.filter((entry) => entryKey(entry) !== entryKey(removed));
