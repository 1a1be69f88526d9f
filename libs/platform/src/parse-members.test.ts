import { expect, test } from 'vitest';
import { parseMembers, parseRows } from './parse-members';

interface Goods {
  sku: string | number;
  stock?: string;
  price: number;
  isWeighed?: boolean;
  enteredAt?: string;
}
/** The members that aren't texts, or that need more than being turned into one. */
const others = { sku: 'asSent', price: 'number', isWeighed: 'asSent', enteredAt: 'time' } as const;

test.each([
  [
    { sku: 12, stock: 17.345, price: '9.90', isWeighed: true, enteredAt: 83005, curve: 'A' },
    { sku: 12, stock: '17.345', price: 9.9, isWeighed: true, enteredAt: '083005', curve: 'A' },
  ],
  [
    { sku: '0012', stock: '', price: '', enteredAt: null },
    { sku: '0012', stock: '', price: undefined, enteredAt: null },
  ],
  ['Product not found', 'Product not found'],
])('%j is read as %j', (sent, read) => {
  expect(parseMembers<Goods>(others)(sent)).toEqual(read);
});

test('an answer that is no list gives none, and entries that are no records are left out', () => {
  const read = parseRows<Goods>(others);
  expect([read('error'), read([null, { price: '1' }])]).toEqual([undefined, [{ price: 1 }]]);
});
