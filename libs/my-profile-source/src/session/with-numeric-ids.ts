import type { ISelectedStore } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';

const NUMERIC_FIELDS = ['flag_id', 'region_id', 'format_id'] as const;

/**
 * Gives the ids of the store's banner, region and format as numbers: the service may send texts, but rules compare
 * numbers. Without texts, the same record comes back.
 */
export function withNumericIds<Store extends ISelectedStore | null>(store: Store): Store {
  const texts = NUMERIC_FIELDS.filter((name) => typeof store?.Loja[name] === 'string');
  if (!store || texts.length === 0) return store;
  const numbers = Object.fromEntries(texts.map((name) => [name, parseNumber(store.Loja[name])]));
  return { ...store, Loja: { ...store.Loja, ...numbers } };
}
