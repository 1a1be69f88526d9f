import { expect, test } from 'vitest';
import { task } from '../../testing/task';
import { countsDiffer } from './counts-differ';
import { lastCounts } from './last-counts';

const atManager = { internal_status: 'TO_MANAGER_APPROVAL' } as const;
/** The checker has found 3 on the sales floor and 4 in the stockroom. */
const counted = 'CHECKER COUNTED 3 4';

interface Counts {
  history: string[];
  /** The totals that checker and loss prevention have found last. */
  checker?: number;
  prevention?: number;
  differ: boolean;
}

const COUNTS: Record<string, Counts> = {
  'no count yet': { history: [], differ: false },
  'the checker alone': { history: [counted], checker: 7, differ: false },
  'a reviewer who agreed': {
    history: [counted, 'PREVENTION COUNTED'],
    checker: 7,
    differ: false,
  },
  'a recount to the same total': {
    history: [counted, 'PREVENTION COUNTED 7 0'],
    checker: 7,
    prevention: 7,
    differ: false,
  },
  'another total': {
    history: [counted, 'PREVENTION COUNTED 3 0'],
    checker: 7,
    prevention: 3,
    differ: true,
  },
  'a recount, and a later look without one': {
    history: [counted, 'PREVENTION COUNTED 3 0', 'PREVENTION COUNTED'],
    checker: 7,
    prevention: 3,
    differ: true,
  },
  'two counts of the checker': {
    history: [counted, 'PREVENTION RETURNED', 'CHECKER COUNTED 1 1'],
    checker: 2,
    differ: false,
  },
};

test.each(Object.entries(COUNTS))(
  'the last counts are found after %s',
  (_, { history, checker, prevention, differ }) => {
    const last = lastCounts(task(atManager, ...history));
    const totals = [last.checker, last.prevention].map((it) => it && it.hall + it.deposit);
    expect(totals).toEqual([checker, prevention]);
    expect(countsDiffer(task(atManager, ...history))).toBe(differ);
  },
);

test('while loss prevention reviews a new count, its earlier one is not compared', () => {
  const history = [counted, 'PREVENTION COUNTED 3 0', 'CHECKER COUNTED 1 1'];
  expect(countsDiffer(task({ internal_status: 'TO_PREVENTION' }, ...history))).toBe(false);
});
