import { initialTaskFilter } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { names, task } from '../../testing/task';
import { arrangeTasks, type ListChoice, type ListRules } from './arrange-tasks';
import { FILTER_GROUPS } from './filter-groups';

const { brand, ruptureType } = FILTER_GROUPS;
const tasks = [
  task('milk', { section: 'LEITES', brand: 'NINA', origin: 'FRC' }),
  task('bread', { section: 'PADARIA', brand: 'CASA', origin: 'FRC' }),
  task('cake', { section: 'PADARIA', brand: 'NINA', origin: 'FRCC', is_product_replaced: true }),
  task('salt', { brand: 'CASA', origin: 'FRCC' }),
];
const open: ListChoice = {
  filter: initialTaskFilter,
  sectionOrder: 'descriptionAsc',
  taskOrderBy: 'createdAsc',
};
const nina = { ...initialTaskFilter, brand: ['NINA'] };

function arranged(choice: Partial<ListChoice>, rules: Partial<ListRules> = {}) {
  const seen = arrangeTasks(
    tasks,
    { ...open, ...choice },
    { filters: [brand, ruptureType], ...rules },
  );
  const counted = (list: { description: string; count: number }[]) =>
    list.map(({ description, count }) => `${description}:${count}`).join(' ');
  return [counted(seen.ecommerces), counted(seen.sections), names(seen.filteredTasks)];
}

test.each([
  ['everything', {}, ['', ':1 LEITES:1 PADARIA:2', 'milk bread cake salt']],
  ['one section', { section: 'PADARIA' }, ['', ':1 LEITES:1 PADARIA:2', 'bread cake']],
  ['tasks without a section', { section: '' }, ['', ':1 LEITES:1 PADARIA:2', 'salt']],
  ['a brand', { filter: nina }, ['', 'LEITES:1 PADARIA:1', 'milk cake']],
  [
    'a brand in one section',
    { filter: nina, section: 'PADARIA' },
    ['', 'LEITES:1 PADARIA:1', 'cake'],
  ],
])('a list shows %s', (_, choice, shown) => expect(arranged(choice)).toEqual(shown));

test.each([
  [
    'no channel: the filter has no say yet',
    { filter: nina },
    [':1 LEITES:1 PADARIA:2', 'milk bread cake salt'],
  ],
  ['one channel', { channel: 'Uber' }, ['LEITES:1 PADARIA:1', 'milk bread']],
  ['a brand of one channel', { channel: 'Uber', filter: nina }, ['LEITES:1', 'milk']],
])('with channels before the sections, and %s', (_, choice, shown) => {
  expect(arranged(choice, { hasChannels: true })).toEqual(['Dedizorezer:2 Uber:2', ...shown]);
});

test.each([
  ['the chosen order', {}, 'salt milk cake bread'],
  ['the bucket, where the order is only marked', { keepsOrder: true }, 'milk bread cake salt'],
])('tasks stand as in %s', (_, rules, shown) =>
  expect(arranged({ taskOrderBy: 'descriptionDesc' }, rules)[2]).toBe(shown),
);

test('the filter offers what the whole section has, whatever filter or channel is chosen', () => {
  const choice = { ...open, filter: nina, section: 'PADARIA', channel: 'Uber' };
  const seen = arrangeTasks(tasks, choice, { filters: [brand], hasChannels: true });
  expect(seen.listForFilter.brand?.map(({ value }) => value)).toEqual(['CASA', 'NINA']);
  expect(seen.countFilters.brand).toBe(1);
  expect(seen.selectedSection).toEqual({ description: 'PADARIA', count: 2 });
});
