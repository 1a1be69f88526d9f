import { initialTaskFilter } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { names, task } from '../../testing/task';
import { arrangeTasks, type ListChoice, type ListRules } from './arrange-tasks';
import { FILTER_GROUPS } from './filter-groups';

const { brand, ruptureType } = FILTER_GROUPS;
// Orders of the origin `FRC` come from the channel "Uber", those of `FRCC` from "Dedizorezer".
const tasks = [
  task('milk', { section: 'LEITES', brand: 'NINA', origin: 'FRC' }),
  task('bread', { section: 'PADARIA', brand: 'CASA', origin: 'FRC' }),
  task('cake', { section: 'PADARIA', brand: 'NINA', origin: 'FRCC', is_product_replaced: true }),
  task('salt', { brand: 'CASA', origin: 'FRCC' }),
];
const NOTHING_CHOSEN: ListChoice = {
  filter: initialTaskFilter,
  sectionOrder: 'descriptionAsc',
  taskOrderBy: 'createdAsc',
};
const nina = { ...initialTaskFilter, brand: ['NINA'] };

/** The channels and sections with their counts, and the names of the listed tasks. */
function arranged(choice: Partial<ListChoice>, rules: Partial<ListRules> = {}) {
  const lists = arrangeTasks(
    tasks,
    { ...NOTHING_CHOSEN, ...choice },
    { filters: [brand, ruptureType], ...rules },
  );
  const counted = (list: { description: string; count: number }[]) =>
    list.map(({ description, count }) => `${description || 'NONE'}:${count}`).join(' ');
  return {
    channels: counted(lists.ecommerces),
    sections: counted(lists.sections),
    listed: names(lists.filteredTasks),
  };
}

test.each([
  ['everything', {}, 'NONE:1 LEITES:1 PADARIA:2', 'milk bread cake salt'],
  ['one section', { section: 'PADARIA' }, 'NONE:1 LEITES:1 PADARIA:2', 'bread cake'],
  ['tasks without a section', { section: '' }, 'NONE:1 LEITES:1 PADARIA:2', 'salt'],
  ['a brand', { filter: nina }, 'LEITES:1 PADARIA:1', 'milk cake'],
  ['a brand in one section', { filter: nina, section: 'PADARIA' }, 'LEITES:1 PADARIA:1', 'cake'],
])('a list shows %s', (_, choice, sections, listed) =>
  expect(arranged(choice)).toEqual({ channels: '', sections, listed }),
);

test.each([
  [
    'a brand, but no channel yet, filter nothing',
    { filter: nina },
    'NONE:1 LEITES:1 PADARIA:2',
    'milk bread cake salt',
  ],
  ['one channel leaves its tasks', { channel: 'Uber' }, 'LEITES:1 PADARIA:1', 'milk bread'],
  [
    'a channel and a brand leave the tasks with both',
    { channel: 'Uber', filter: nina },
    'LEITES:1',
    'milk',
  ],
])('in a kind with channels, %s', (_, choice, sections, listed) => {
  const channels = 'Dedizorezer:2 Uber:2';
  expect(arranged(choice, { hasChannels: true })).toEqual({ channels, sections, listed });
});

test.each([
  ['in the chosen order', {}, 'salt milk cake bread'],
  ['as they came, in a kind that keeps their order', { keepsOrder: true }, 'milk bread cake salt'],
])('tasks are listed %s', (_, rules, listed) =>
  expect(arranged({ taskOrderBy: 'descriptionDesc' }, rules).listed).toBe(listed),
);

test('the filter offers what the whole section has, whatever filter or channel is chosen', () => {
  const choice = { ...NOTHING_CHOSEN, filter: nina, section: 'PADARIA', channel: 'Uber' };
  const lists = arrangeTasks(tasks, choice, { filters: [brand], hasChannels: true });
  expect(lists.listForFilter.brand?.map(({ value }) => value)).toEqual(['CASA', 'NINA']);
  expect(lists.countFilters.brand).toBe(1);
  expect(lists.selectedSection).toEqual({ description: 'PADARIA', count: 2 });
});
