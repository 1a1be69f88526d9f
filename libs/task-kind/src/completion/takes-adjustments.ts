import type { IStore } from '@mobile/ondra-br-common-components';

const FORMATS_WITHOUT = [7, 9, 11];

/** Stores of some formats get neither stock adjustments nor labels out of an alert. */
export const takesAdjustments = (store?: Pick<IStore, 'format_id'>): boolean =>
  !FORMATS_WITHOUT.includes(store?.format_id ?? 0);

/** What is left to the user there when a label is wrong. */
export const LABEL_BY_HAND = 'É necessário trocar a etiqueta de preço';
