import { expect, test } from 'vitest';
import { type OrderBy, sortApprovals, sortOptions } from './sort-approvals';

interface Approval {
  id: string;
  date?: unknown;
  value?: unknown;
  discount?: unknown;
}

const fields = {
  date: (it: Approval) => it.date,
  amount: (it: Approval) => it.value,
  discount: (it: Approval) => it.discount,
};

const approvals: Approval[] = [
  { id: 'a', date: '99', value: '9.5', discount: 1 },
  { id: 'b', date: '100', value: 1000, discount: 3 },
  { id: 'c', value: null, discount: 2 },
];

test.each<[OrderBy, string]>([
  // Numbers of unequal length are compared as texts all the same.
  ['newlyest', 'abc'],
  ['earlyest', 'cba'],
  ['bigger', 'bac'],
  ['lower', 'abc'],
  ['bigger-disc', 'bca'],
  ['lower-disc', 'acb'],
])('approvals in the order "%s"', (orderBy, order) => {
  expect(
    sortApprovals(approvals, orderBy, fields)
      .map(({ id }) => id)
      .join(''),
  ).toBe(order);
});

test('a kind without discounts is not ordered by them', () => {
  const { discount: _, ...others } = fields;
  expect(sortOptions(others).map(({ value }) => value)).not.toContain('bigger-disc');
  expect(sortOptions(fields)).toHaveLength(6);
});
