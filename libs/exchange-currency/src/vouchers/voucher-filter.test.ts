import type { IVoucher } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { wholeDays } from './period';
import { handleFilterVouchers } from './voucher-filter';

const voucher = (value: string, status = 0) => ({ value, status }) as IVoucher;
const vouchers = [voucher('99.99'), voucher('100.00'), voucher('100.01'), voucher('5', 1)];

test.each([
  [0, 0, ['99.99', '100.00', '100.01']],
  [0, 1, ['100.00', '100.01']],
  [0, 2, ['99.99', '100.00']],
  [1, 0, ['5']],
])('status %d in band %d', (status, band, values) => {
  expect(handleFilterVouchers(vouchers, status, band).map(({ value }) => value)).toEqual(values);
});

test('a period holds its last day', () => {
  const [from, to] = wholeDays([new Date(2026, 2, 1), new Date(2026, 2, 3)]);
  expect(from).toEqual(new Date(2026, 2, 1));
  expect(to).toEqual(new Date(2026, 2, 3, 23, 59, 59, 999));
});
