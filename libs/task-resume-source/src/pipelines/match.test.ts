import { type ITaskFilter, initialTaskFilter } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { countActiveFilters } from './active-filters';
import { mountFilter } from './match';

// In the stores it is still the 22nd, 22:30.
beforeEach(() => clock.set(new Date('2026-12-23T01:30:00Z')));
afterEach(() => clock.set());

/** The conditions of a list's query, without those that every list has. */
const narrowed = (kind: string, filter: Partial<ITaskFilter>, selection = {}) => {
  const { type, created_at, store, state, category, ...own } = mountFilter(
    ['B031'],
    { activeType: kind, ...selection },
    { ...initialTaskFilter, ...filter },
  );
  expect({ type, created_at, store, state, category }).toEqual({
    type: { $in: [kind] },
    created_at: { $gte: '2026-11-23T01:30:00.000Z' },
    store: { $in: ['B031'] },
    state: 'PENDING',
    category: { $in: ['task', 'audit'] },
  });
  return own;
};

// `TASK_KINDS` has the codes of the kinds with their titles, `FILTER_GROUPS` those of the options, such as 5 for a
// promotion. Among types, 0 stands for all. `dateValidity` says within how many days the product expires. A filter that
// the kind doesn't have asks for nothing.
test.each<[string, Partial<ITaskFilter>, object]>([
  ['rg', {}, {}],
  [
    'rg',
    { curve: ['A'], brand: ['ESTALO'] },
    { curve: { $in: ['A'] }, brand: { $in: ['ESTALO'] } },
  ],
  ['rg', { ruptureType: ['1'] }, {}],
  ['are', { ruptureType: ['1', '2'] }, { is_product_replaced: { $in: [false, true] } }],
  ['are', { ruptureType: ['1', '0'] }, {}],
  ['aea', { aeaFlow: ['3'] }, { internal_status: { $in: ['TO_STOCK_MANAGER_ADMIN'] } }],
  ['lcm', { priceType: ['5'] }, { is_promo: true }],
  ['lcm', { priceType: ['1', '5'] }, { is_promo: true, price_types: { $in: [1] } }],
  ['lcm', { priceType: ['0', '5'] }, { is_promo: true }],
  [
    'ae',
    { responsible: ['MANAGER', 'TO_CHECKER'] },
    { internal_status: { $in: ['AWAIT_DECISION', 'TO_MANAGER_APPROVAL', 'TO_CHECKER'] } },
  ],
  ['lp', { status: ['VIEWED'] }, { internal_status: { $in: ['VIEWED'] } }],
  [
    'av',
    { dateValidity: ['0'] },
    { date_validity: { $gte: '2026-12-22T00:00:00.000Z', $lt: '2026-12-23T00:00:00.000Z' } },
  ],
  [
    'av',
    { dateValidity: ['3'] },
    { date_validity: { $gte: '2026-12-22T00:00:00.000Z', $lt: '2026-12-26T00:00:00.000Z' } },
  ],
  [
    'av',
    { dateBrigade: [new Date(2026, 11, 1), new Date(2026, 11, 2)].map((day) => day.toISOString()) },
    { date_brigade: { $gte: '2026-12-01T00:00:00.000Z', $lt: '2026-12-03T00:00:00.000Z' } },
  ],
])('tasks of the kind %s, filtered by %j, are asked for with %j', (kind, filter, conditions) => {
  expect(narrowed(kind, filter)).toEqual(conditions);
});

test('an origin that is chosen in the filter replaces the online channel', () => {
  const way = { activeEcommerce: 'FRC', activeSection: 'CARNES' };
  expect(narrowed('are', {}, way)).toEqual({ origin: 'FRC', section: 'CARNES' });
  expect(narrowed('are', { origin: ['FRCC'] }, way)).toMatchObject({ origin: { $in: ['FRCC'] } });
});

test('a filter that was chosen for another kind counts if this kind has it, too', () => {
  const filter = { ...initialTaskFilter, curve: ['A', 'B'], priceType: ['5'], dateValidity: ['3'] };
  expect(countActiveFilters(filter, 'asv')).toMatchObject({ curve: 2 });
  expect(countActiveFilters(filter, 'asv').priceType).toBeUndefined();
  expect(countActiveFilters(filter, 'av')).toMatchObject({ curve: 2, dateValidity: 1 });
});
