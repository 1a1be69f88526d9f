import { expect, test } from 'vitest';
import { task } from '../../testing/task';
import { groupByProp, sortSections } from './sections';

const tasks = [
  task('1', { section: 'PADARIA', origin: 'FRCC' }),
  task('2'),
  task('3', { section: 'AVES', origin: 'frcc' }),
  task('4', { section: '' }),
  task('5', { section: 'PADARIA' }),
  task('6', { section: 'Óleos' }),
  task('7', { section: 'PADARIA', origin: 'NEW' }),
];
/** "PADARIA 3" for each. Tasks without a section are counted under an empty name. */
const described = (list: { description: string; count: number }[]) =>
  list.map(({ description, count }) => `${description} ${count}`).join(', ');

test.each([
  ['countAsc', 'AVES 1, Óleos 1,  2, PADARIA 3'],
  ['countDesc', 'PADARIA 3,  2, AVES 1, Óleos 1'],
  ['descriptionAsc', ' 2, AVES 1, PADARIA 3, Óleos 1'],
  ['descriptionDesc', 'Óleos 1, PADARIA 3, AVES 1,  2'],
  ['unknown', ' 2, AVES 1, PADARIA 3, Óleos 1'],
])('sections in the order %s', (order, sorted) => {
  expect(described(sortSections(groupByProp(tasks, 'section'), order))).toBe(sorted);
});

test('online channels are known by the words for their origin', () => {
  expect(described(groupByProp(tasks, 'channel'))).toBe('Dedizorezer 2,  4, NEW 1');
});
