import type { IStore } from '@mobile/ondra-br-common-components';

const FORMATS_WITHOUT = [7, 9, 11];

/** Stores of some formats get neither stock adjustments nor labels out of an alert. */
export const takesAdjustments = (store?: Pick<IStore, 'format_id'>): boolean =>
  !FORMATS_WITHOUT.includes(store?.format_id ?? 0);
