import { expect, test } from 'vitest';
import { task } from '../../testing/task';
import { groupByTab } from './group-by-tab';

// `task` gets a task's fields, then its history: who did what, and how much was found on the sales floor and in the
// stockroom.
test.each([
  ['a task on its first way', task(), ['pending']],
  [
    'a returned task, also when it was counted again',
    task({ internal_status: 'TO_PREVENTION' }, 'PREVENTION RETURNED', 'CHECKER COUNTED 1 1'),
    ['returned'],
  ],
  [
    'an alert that waits for a decision',
    task({ origin: 'RIN', internal_status: 'AWAIT_DECISION' }),
    ['negative'],
  ],
  ['an alert that was started', task({ origin: 'RIN' }), ['pending']],
  ['any other task that waits', task({ internal_status: 'AWAIT_DECISION' }), []],
])('%s is listed under the right tabs', (_, listed, tabs) => {
  const lists = Object.entries(groupByTab([listed]));
  expect(lists.flatMap(([tab, tasks]) => (tasks.length ? [tab] : []))).toEqual(tabs);
});
