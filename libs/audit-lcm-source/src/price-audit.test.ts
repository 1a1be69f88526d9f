import { expect, test } from 'vitest';
import { changedPrices, type IPriceAudit } from './price-audit';

test('each kind of price that has changed is shown, also where the kinds come as texts', () => {
  const prices = changedPrices({ price_types: ['1', '3'] } as IPriceAudit);
  expect(prices.map(({ label }) => label)).toEqual(['Preço Padrão', 'Preço Clube']);
});
