import type { IUserDiscounts } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { discountSummary } from './discount-summary';

const answer = {
  discounts: [
    { Bandeira: 'QY', Limite_Compras: 800, Limite_Desconto: 160, SaldoLim: 100, Perc_Desconto: 5 },
    { Bandeira: 'QY', Limite_Compras: 1, Limite_Desconto: 1, SaldoLim: 1, Perc_Desconto: 1 },
    { Bandeira: 'FR', Limite_Compras: null, SaldoLim: null, Perc_Desconto: 5 },
    { Bandeira: 'XZ', SaldoLim: 100 },
  ],
} as IUserDiscounts;

// The figures: limit of purchases, limit of discounts, what is left of the purchases, what is left of the discounts.
// If the answer has several entries for a banner, the first one counts.
test.each([
  ['QY', answer, [800, 160, 500, 100]],
  ['FR', answer, [null, undefined, 0, null]],
  ['XZ', answer, [undefined, undefined, undefined, 100]],
  ['qy', answer, [0, 0, 0, 0]],
  ['QY', undefined, [0, 0, 0, 0]],
  ['QY', {} as IUserDiscounts, [0, 0, 0, 0]],
])('the limits and balances at the banner %s', (flag, given, figures) => {
  const { limitSales, limitDiscount, purchaseBalance, discountBalance } = discountSummary(
    given,
    flag,
  );
  expect([limitSales, limitDiscount, purchaseBalance, discountBalance]).toEqual(figures);
});
