import { expect, test } from 'vitest';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { isInGroup, organize } from './organize';

const task = (origin: string, section?: string, list?: string) =>
  ({
    origin,
    section,
    fk_stock_adjust_list: list,
    list_name: list && `Lista ${list}`,
  }) as IWholesaleAdjustment;

const TASKS = [
  task('AEA', 'PADARIA', 'b'),
  task('AEA', 'ÁGUAS', 'a'),
  task('AEA', 'PADARIA', 'a'),
  task('AEA', 'PADARIA', 'a'),
  task('AEA', 'PADARIA'),
  task('AEA', undefined, ''),
  task('SEF', 'PADARIA', 'a'),
  task('SEF', 'ZELO'),
  task('SEF', 'ÁGUAS'),
  task('SEF', 'ÁGUAS'),
];

/** Sections as "name count", lists with theirs in brackets. Tasks without a section make one without a name. */
function shape(origin: string, order: string): string {
  const { lists, sections } = organize(TASKS, origin, order);
  const text = (groups: { description: string; count: number }[]) =>
    groups.map(({ description, count }) => `${description} ${count}`).join(', ');
  return lists.length
    ? lists.map((list) => `${text([list])} (${text(list.sections)})`).join(' ')
    : text(sections);
}

test.each([
  ['SEF', 'descriptionAsc', 'ÁGUAS 2, PADARIA 1, ZELO 1'],
  ['SEF', 'descriptionDesc', 'ZELO 1, PADARIA 1, ÁGUAS 2'],
  ['SEF', 'countAsc', 'PADARIA 1, ZELO 1, ÁGUAS 2'],
  // An unknown order stands for the alphabetical one.
  ['SEF', 'whatever', 'ÁGUAS 2, PADARIA 1, ZELO 1'],
  [
    'AEA',
    'countDesc',
    'Lista a 3 (PADARIA 2, ÁGUAS 1) Sem lista 2 (PADARIA 1,  1) Lista b 1 (PADARIA 1)',
  ],
  ['AEN', 'descriptionAsc', ''],
])('the tasks of origin %s, sorted by %s', (origin, order, expected) =>
  expect(shape(origin, order)).toBe(expected),
);

test.each([
  [{ origin: 'AEA', list_id: 'a' }, 3],
  [{ origin: 'AEA' }, 2],
  [{ origin: 'SEF' }, 4],
])('the group %j holds %i tasks', (group, count) =>
  expect(TASKS.filter((task) => isInGroup(task, group))).toHaveLength(count),
);
