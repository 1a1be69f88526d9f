import { expect, test } from 'vitest';
import type { IExpiredGoods } from './expired-goods';
import { answer, isComplete, type Removal, UNANSWERED, withRemoval } from './removal';

const removed: Removal = { ...UNANSWERED, wasRemoved: true, quantity: 3 };
const still: Removal = { ...UNANSWERED, wasRemoved: false, justification: 'No alto' };

test.each<[string, Removal, boolean, boolean | undefined, number, number?]>([
  ['nothing', UNANSWERED, true, true, 0],
  ['nothing', UNANSWERED, false, false, 0],
  ['yes', removed, true, undefined, 3],
  ['yes', removed, false, false, 0],
  ['no', { ...still, quantity: 2 }, true, true, 0],
  ['no', still, false, undefined, 0],
  ['no', still, true, true, 5, 5],
  ['yes', removed, false, false, 0, 5],
])(
  'after %s (%j), a tap on %s gives %s with %d removed',
  (_, before, tapped, after, quantity, written = 0) => {
    expect(answer(before, tapped, written)).toMatchObject({ wasRemoved: after, quantity });
  },
);

test.each([
  [UNANSWERED, 0, false],
  [{ ...removed, quantity: 0 }, 0, false],
  [removed, 0, true],
  [removed, 3, true],
  [removed, 2, false],
  [removed, 5, false],
  [{ ...still, justification: 'abc' }, 0, false],
  [{ ...still, justification: 'abc ' }, 0, true],
  [still, 3, false],
])('%j, of which the ERP has written off %d, can be sent: %s', (removal, written, ready) =>
  expect(isComplete(removal, written)).toBe(ready),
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
  expect(withRemoval(task, still, 'unclear')).toMatchObject({
    reason: 'Outro motivo',
    justification: 'No alto',
    create_qid: false,
  });
});
