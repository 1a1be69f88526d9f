import { expect, test } from 'vitest';
import { readableTasks } from './readable-tasks';

const step = { type_action: 'STARTED' };

test.each([
  ['rows that are no tasks', [null, 'text', [], {}, { hash: 'a' }], [{ hash: 'a' }]],
  ['a task without a history', [{ hash: 'a', history: null }], [{ hash: 'a', history: [] }]],
  ['a gap in a history', [{ hash: 'a', history: [null, step] }], [{ hash: 'a', history: [step] }]],
  ['no list of rows', { hash: 'a' }, undefined],
])('an answer with %s gives the tasks that can be read', (_, rows, tasks) => {
  expect(readableTasks(rows)).toEqual(tasks);
});

test('a task that is whole stays the same record', () => {
  const task = { hash: 'a', history: [step] };
  expect(readableTasks([task])?.[0]).toBe(task);
});
