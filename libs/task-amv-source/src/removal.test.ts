import { expect, test } from 'vitest';
import type { IExpiredGoods } from './expired-goods';
import { isComplete, type Removal, toggleAnswer, UNANSWERED, withRemoval } from './removal';

const removed: Removal = { ...UNANSWERED, wasRemoved: true, quantity: 3 };
const stillThere: Removal = { ...UNANSWERED, wasRemoved: false, justification: 'No alto' };

interface Tap {
  before: Removal;
  tapped: 'yes' | 'no';
  wasRemoved?: boolean;
  quantity: number;
}

const TAPS: Record<string, Tap> = {
  'a yes': { before: UNANSWERED, tapped: 'yes', wasRemoved: true, quantity: 0 },
  'a no': { before: UNANSWERED, tapped: 'no', wasRemoved: false, quantity: 0 },
  'a yes that is taken back keeps the quantity': { before: removed, tapped: 'yes', quantity: 3 },
  'a no after a yes': { before: removed, tapped: 'no', wasRemoved: false, quantity: 0 },
  'a yes after a no': {
    before: { ...stillThere, quantity: 2 },
    tapped: 'yes',
    wasRemoved: true,
    quantity: 0,
  },
  'a no that is taken back': { before: stillThere, tapped: 'no', quantity: 0 },
};

test.each(Object.entries(TAPS))('the answer after a tap: %s', (_, { before, tapped, ...after }) => {
  const { wasRemoved, quantity } = toggleAnswer(before, tapped === 'yes');
  expect({ wasRemoved, quantity }).toEqual({ wasRemoved: undefined, ...after });
});

test.each<[string, Removal, boolean]>([
  ['no answer', UNANSWERED, false],
  ['removed, but none of it', { ...removed, quantity: 0 }, false],
  ['some removed', removed, true],
  ['still there, with a reason that is too short', { ...stillThere, justification: 'abc' }, false],
  // Four characters are enough, and a space is one of them.
  ['still there, with a reason', { ...stillThere, justification: 'abc ' }, true],
])('whether an alert can be closed: %s', (_, removal, isReady) =>
  expect(isComplete(removal)).toBe(isReady),
);

test('only what stays on the shelf needs a reason', () => {
  const task = { hash: 'a', reason: 'old' } as IExpiredGoods;
  expect(withRemoval(task, removed, 'created')).toEqual({
    hash: 'a',
    product_was_gondola: true,
    reason: undefined,
    justification: undefined,
    create_qid: true,
    create_rg_task: false,
    qtdy_removed: 3,
  });
  expect(withRemoval(task, stillThere, 'unknown')).toMatchObject({
    reason: 'Outro motivo',
    justification: 'No alto',
    create_qid: false,
  });
});
