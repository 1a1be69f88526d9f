import { expect, test } from 'vitest';
import { task } from '../../testing/task';
import { countsDiffer } from './counts-differ';
import { lastCounts } from './last-counts';

const atManager = { internal_status: 'TO_MANAGER_APPROVAL' } as const;
const counted = 'CHECKER COUNTED 3 4';

test.each([
  ['no count yet', [], undefined, undefined, false],
  ['the checker alone', [counted], 7, undefined, false],
  ['a reviewer who agreed', [counted, 'PREVENTION COUNTED'], 7, undefined, false],
  ['a recount to the same total', [counted, 'PREVENTION COUNTED 7 0'], 7, 7, false],
  ['another total', [counted, 'PREVENTION COUNTED 3 0'], 7, 3, true],
  [
    'a recount, and a later look without one',
    [counted, 'PREVENTION COUNTED 3 0', 'PREVENTION COUNTED'],
    7,
    3,
    true,
  ],
  [
    'two counts of the checker',
    [counted, 'PREVENTION RETURNED', 'CHECKER COUNTED 1 1'],
    2,
    undefined,
    false,
  ],
])('%s', (_, history, checker, prevention, differs) => {
  const last = lastCounts(task(atManager, ...history));
  const totals = [last.checker, last.prevention].map((it) => it && it.hall + it.deposit);
  expect(totals).toEqual([checker, prevention]);
  expect(countsDiffer(task(atManager, ...history))).toBe(differs);
});

test('while loss prevention looks, its count of before is no difference', () => {
  const history = [counted, 'PREVENTION COUNTED 3 0', 'CHECKER COUNTED 1 1'];
  expect(countsDiffer(task({ internal_status: 'TO_PREVENTION' }, ...history))).toBe(false);
});
