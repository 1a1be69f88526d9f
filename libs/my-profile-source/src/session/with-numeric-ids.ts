import type { ISelectedStore } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';

const NUMERIC_FIELDS = ['flag_id', 'region_id', 'format_id'] as const;

/**
 * The service may send these ids as texts, but rules compare them with numbers. Without texts, gives the same record
 * back.
 */
export function withNumericIds<Store extends ISelectedStore | null>(store: Store): Store {
  const texts = NUMERIC_FIELDS.filter((name) => typeof store?.Loja[name] === 'string');
  if (!store || texts.length === 0) return store;
  const numbers = Object.fromEntries(texts.map((name) => [name, parseNumber(store.Loja[name])]));
  return { ...store, Loja: { ...store.Loja, ...numbers } };
}
