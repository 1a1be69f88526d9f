import { expect, test } from 'vitest';
import { readableTasks } from './readable-tasks';

const step = { type_action: 'STARTED' };

test.each([
  ['a row that is none', [null, 'text', [], {}, { hash: 'a' }], [{ hash: 'a' }]],
  ['no history', [{ hash: 'a', history: null }], [{ hash: 'a', history: [] }]],
  [
    'a gap in the history',
    [{ hash: 'a', history: [null, step] }],
    [{ hash: 'a', history: [step] }],
  ],
  ['no rows', { hash: 'a' }, undefined],
])('%s hides no other task', (_, rows, tasks) => {
  expect(readableTasks(rows)).toEqual(tasks);
});

test('a task that is whole stays the same record', () => {
  const task = { hash: 'a', history: [step] };
  expect(readableTasks([task])?.[0]).toBe(task);
});
