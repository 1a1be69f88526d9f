import { expect, test } from 'vitest';
import type { IExpiredGoods } from './expired-goods';
import {
  answer,
  isComplete,
  type Movement,
  type Removal,
  UNANSWERED,
  withRemoval,
} from './removal';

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

test.each<[Removal, number, Movement, boolean]>([
  [UNANSWERED, 0, undefined, false],
  [{ ...removed, quantity: 0 }, 0, undefined, false],
  [removed, 0, undefined, true],
  [removed, 3, 'created', true],
  [removed, 2, undefined, false],
  [removed, 2, 'unclear', true],
  [removed, 5, 'created', false],
  [{ ...still, justification: 'abc' }, 0, undefined, false],
  [{ ...still, justification: 'abc ' }, 0, undefined, true],
  [still, 3, 'unclear', false],
])(
  '%j, of which the ERP has written off %d (%s), can be sent: %s',
  (removal, written, movement, ready) => expect(isComplete(removal, written, movement)).toBe(ready),
);

test('only what stays on the shelf needs a reason', () => {
  const task = { hash: 'a', reason: 'old' } as IExpiredGoods;
  expect(withRemoval(task, removed, 3)).toEqual({
    hash: 'a',
    product_was_gondola: true,
    reason: undefined,
    justification: undefined,
    create_qid: true,
    create_rg_task: false,
    qtdy_removed: 3,
  });
  expect(withRemoval(task, still, 0)).toMatchObject({
    reason: 'Outro motivo',
    justification: 'No alto',
    create_qid: false,
  });
});
