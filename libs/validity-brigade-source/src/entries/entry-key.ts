import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';

/** Two entries with the same one are the same entry. */
export const entryKey = ({ DATA, HORA, SKU, LOJA }: IBrigadeEntry): string =>
  `${DATA}${String(HORA).padStart(6, '0')}${SKU}${LOJA}`;

export const without = (entries: IBrigadeEntry[], removed: IBrigadeEntry): IBrigadeEntry[] =>
  entries.filter((entry) => entryKey(entry) !== entryKey(removed));
