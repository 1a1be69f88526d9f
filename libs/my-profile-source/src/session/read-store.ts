import type { ISelectedStore } from '@mobile/ondra-br-common-components';
import { readNumber } from '@mobile/platform';

const NUMBERS = ['flag_id', 'region_id', 'format_id'] as const;

/**
 * The chosen store as rules compare it: the numbers of its banner, region and format may have come as texts. The same
 * record where they haven't.
 */
export function readStore<Store extends ISelectedStore | null>(store: Store): Store {
  const texts = NUMBERS.filter((name) => typeof store?.Loja[name] === 'string');
  if (!store || texts.length === 0) return store;
  const numbers = Object.fromEntries(texts.map((name) => [name, readNumber(store.Loja[name])]));
  return { ...store, Loja: { ...store.Loja, ...numbers } };
}
