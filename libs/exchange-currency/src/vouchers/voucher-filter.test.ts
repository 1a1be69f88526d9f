import type { IVoucher } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { toWholeDays } from './period';
import { handleFilterVouchers, IVoucherFilterValue, IVoucherStatus } from './voucher-filter';

const { VALIDATED, USED } = IVoucherStatus;
const { NONE, BIGGER_THAN, LESS_THAN } = IVoucherFilterValue;

const vouchers = [
  { value: '99.99', status: VALIDATED },
  { value: '100.00', status: VALIDATED },
  { value: '100.01', status: VALIDATED },
  { value: '5', status: USED },
] as IVoucher[];

test.each([
  { filter: 'validated', status: VALIDATED, band: NONE, values: ['99.99', '100.00', '100.01'] },
  {
    filter: 'validated, from 100',
    status: VALIDATED,
    band: BIGGER_THAN,
    values: ['100.00', '100.01'],
  },
  {
    filter: 'validated, up to 100',
    status: VALIDATED,
    band: LESS_THAN,
    values: ['99.99', '100.00'],
  },
  { filter: 'used', status: USED, band: NONE, values: ['5'] },
])('the filter "$filter" shows the vouchers of $values reais', ({ status, band, values }) => {
  expect(handleFilterVouchers(vouchers, status, band).map(({ value }) => value)).toEqual(values);
});

test('a period includes the whole of its last day', () => {
  const [from, to] = toWholeDays([new Date(2026, 2, 1), new Date(2026, 2, 3)]);
  expect(from).toEqual(new Date(2026, 2, 1));
  expect(to).toEqual(new Date(2026, 2, 3, 23, 59, 59, 999));
});
