import { expect, test } from 'vitest';
import type { IExpiredGoods } from './expired-goods';
import {
  isComplete,
  type MovementStatus,
  type Removal,
  toggleAnswer,
  UNANSWERED,
  withRemoval,
} from './removal';

const removed: Removal = { ...UNANSWERED, wasRemoved: true, quantity: 3 };
const stillThere: Removal = { ...UNANSWERED, wasRemoved: false, justification: 'No alto' };

interface Tap {
  before: Removal;
  tapped: 'yes' | 'no';
  /** What the ERP has written off by then. */
  writtenOff?: number;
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
  'a yes begins with what the ERP has written off': {
    before: stillThere,
    tapped: 'yes',
    writtenOff: 5,
    wasRemoved: true,
    quantity: 5,
  },
  'a no, whatever the ERP has written off': {
    before: removed,
    tapped: 'no',
    writtenOff: 5,
    wasRemoved: false,
    quantity: 0,
  },
};

test.each(Object.entries(TAPS))(
  'the answer after a tap: %s',
  (_, { before, tapped, writtenOff = 0, ...after }) => {
    const { wasRemoved, quantity } = toggleAnswer(before, {
      isYes: tapped === 'yes',
      writtenOff,
    });
    expect({ wasRemoved, quantity }).toEqual({ wasRemoved: undefined, ...after });
  },
);

interface Ending {
  /** What the user has answered. In `removed` that is a quantity of 3. */
  removal: Removal;
  /** What the ERP has written off. */
  writtenOff?: number;
  movement?: MovementStatus;
  isReady: boolean;
}

const ENDINGS: Record<string, Ending> = {
  'no answer': { removal: UNANSWERED, isReady: false },
  'removed, but none of it': { removal: { ...removed, quantity: 0 }, isReady: false },
  'some removed, and nothing written off': { removal: removed, isReady: true },
  'all of it written off': { removal: removed, writtenOff: 3, movement: 'created', isReady: true },
  'less written off than removed': { removal: removed, writtenOff: 2, isReady: false },
  'perhaps less written off than removed': {
    removal: removed,
    writtenOff: 2,
    movement: 'unknown',
    isReady: true,
  },
  'more written off than removed': {
    removal: removed,
    writtenOff: 5,
    movement: 'created',
    isReady: false,
  },
  'still there, with a reason that is too short': {
    removal: { ...stillThere, justification: 'abc' },
    isReady: false,
  },
  // Four characters are enough, and a space is one of them.
  'still there, with a reason': {
    removal: { ...stillThere, justification: 'abc ' },
    isReady: true,
  },
  'still there, though the ERP has written some off': {
    removal: stillThere,
    writtenOff: 3,
    movement: 'unknown',
    isReady: false,
  },
};

test.each(Object.entries(ENDINGS))(
  'whether an alert can be closed: %s',
  (_, { removal, writtenOff = 0, movement, isReady }) =>
    expect(isComplete(removal, { writtenOff, movement })).toBe(isReady),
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
  expect(withRemoval(task, stillThere, 0)).toMatchObject({
    reason: 'Outro motivo',
    justification: 'No alto',
    create_qid: false,
  });
});
