import { expect, test } from 'vitest';
import type { IExpiredGoods } from './expired-goods';
import { answer, isComplete, type Removal, UNANSWERED, withRemoval } from './removal';

const removed: Removal = { ...UNANSWERED, wasRemoved: true, quantity: 3 };
const still: Removal = { ...UNANSWERED, wasRemoved: false, justification: 'No alto' };

test.each([
  ['nothing', UNANSWERED, true, true, 0],
  ['nothing', UNANSWERED, false, false, 0],
  ['yes', removed, true, undefined, 3],
  ['yes', removed, false, false, 0],
  ['no', { ...still, quantity: 2 }, true, true, 0],
  ['no', still, false, undefined, 0],
])('after %s (%j), a tap on %s gives %s with %d removed', (_, before, tapped, after, quantity) => {
  expect(answer(before, tapped)).toMatchObject({ wasRemoved: after, quantity });
});

test.each([
  [UNANSWERED, false],
  [{ ...removed, quantity: 0 }, false],
  [removed, true],
  [{ ...still, justification: 'abc' }, false],
  [{ ...still, justification: 'abc ' }, true],
])('%j can be sent: %s', (removal, ready) => expect(isComplete(removal)).toBe(ready));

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
