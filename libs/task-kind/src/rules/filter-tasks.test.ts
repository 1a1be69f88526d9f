import { type ITaskFilter, initialTaskFilter } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { names, task } from '../../testing/task';
import { FILTER_GROUPS } from './filter-groups';
import { buildOptions, countOptions, passesFilter } from './filter-tasks';

const groups = Object.values(FILTER_GROUPS);
const filter = (chosen: Partial<ITaskFilter>): ITaskFilter => ({ ...initialTaskFilter, ...chosen });

afterEach(() => clock.set());

const tasks = [
  task('plain'),
  task('empty', { brand: '', sector: '', curve: '', origin: '' }),
  task('bread', { brand: 'PANCO', sector: 'MERCEARIA', curve: 'A', origin: 'FRC' }),
  task('swapped', { brand: 'PANCO', curve: 'B', origin: 'ANE', is_product_replaced: true }),
  task('club', { price_types: [1, 3], internal_status: 'TO_CHECKER' }),
  task('offer', { price_types: ['2'], is_promo: true, internal_status: 'TO_MANAGER_APPROVAL' }),
  task('counted', { internal_status: 'TO_ASSISTANT_TOMA', date_brigade: '2026-03-01T23:30:00Z' }),
  task('old', { date_validity: '2026-03-01T00:00:00Z', date_brigade: '2026-02-10' }),
  task('tonight', { date_validity: '2026-03-02T00:00:00Z' }),
  task('later', { date_validity: '2026-03-05T00:00:00Z' }),
];

// The codes of `ruptureType`: 0 all, 1 missing, 2 replaced. Those of `priceType`: 0 all, 1 normal, 2 APD, 3 club,
// 5 promotion.
test.each<[Partial<ITaskFilter>, string]>([
  [{}, names(tasks)],
  [{ brand: ['PANCO'] }, 'bread swapped'],
  [{ brand: ['PANCO'], curve: ['A', 'C'] }, 'bread'],
  [{ brand: ['SEM MARCA'], origin: [''] }, 'plain empty club offer counted old tonight later'],
  [{ sector: ['SEM SETOR'], brand: ['PANCO'] }, 'swapped'],
  [{ curve: ['A'] }, 'bread'],
  [{ ruptureType: ['2'] }, 'swapped'],
  [{ ruptureType: ['1'], brand: ['PANCO'] }, 'bread'],
  [{ ruptureType: ['1', '2'], brand: ['PANCO'] }, 'bread swapped'],
  [{ ruptureType: ['0', '2'], brand: ['PANCO'] }, 'bread swapped'],
  [{ priceType: ['1'] }, 'club'],
  [{ priceType: ['1', '3'] }, 'club'],
  [{ priceType: ['1', '2'] }, ''],
  [{ priceType: ['5'] }, 'offer'],
  [{ priceType: ['5', '1'] }, 'offer'],
  [{ priceType: ['0', '2'] }, names(tasks)],
  [{ responsible: ['TO_CHECKER'] }, 'club'],
  [{ responsible: ['MANAGER', 'ASSISTANT'] }, 'offer counted'],
  [
    { dateBrigade: ['2026-03-01T03:00:00.000Z'], brand: ['SEM MARCA'] },
    'plain empty club offer counted tonight later',
  ],
  [
    { dateBrigade: ['2026-02-01T03:00:00.000Z', '2026-02-10T03:00:00.000Z'] },
    'plain empty bread swapped club offer old tonight later',
  ],
])('the filter %j lets pass: %s', (chosen, passing) => {
  expect(names(tasks.filter((it) => passesFilter(it, filter(chosen), groups)))).toBe(passing);
});

test.each([
  ['0', 'plain tonight'],
  ['3', 'plain tonight later tomorrow'],
  ['', 'plain old tonight later tomorrow'],
])('at ten at night in the store, goods that expire within "%s" days are: %s', (days, passing) => {
  clock.set(new Date('2026-03-03T01:00:00Z'));
  const tomorrow = task('tomorrow', { date_validity: '2026-03-03T00:00:00Z' });
  const dated = [...tasks.filter((it) => it.date_validity || it.hash === 'plain'), tomorrow];
  const chosen = filter({ dateValidity: [days] });
  expect(names(dated.filter((it) => passesFilter(it, chosen, groups)))).toBe(passing);
});

test('the filter offers the values that the tasks have, in the order of the tasks', () => {
  const options = buildOptions(tasks.slice(0, 4), groups);
  expect(options.brand).toEqual([
    { label: 'SEM MARCA', value: 'SEM MARCA' },
    { label: 'PANCO', value: 'PANCO' },
  ]);
  expect(options.origin).toEqual([
    { label: '', value: '' },
    { label: 'Uber', value: 'FRC' },
    { label: 'Armazenado não Exposto', value: 'ANE' },
  ]);
  expect(buildOptions([], groups).curve).toHaveLength(3);
});

test('chosen values are counted, even if no task has them any more', () => {
  const options = buildOptions(tasks, groups);
  const chosen = filter({ brand: ['PANCO', 'GONE'], sector: ['GONE'], dateValidity: ['3'] });
  expect(countOptions(chosen, options)).toEqual({ brand: 2, sector: 1, dateValidity: 1 });
  expect(countOptions(initialTaskFilter, options)).toEqual({});
});
