import { clock } from '@mobile/platform';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { isComplete, type ShelfCheck, UNANSWERED, withShelfCheck } from './shelf-check';
import type { IValidityAlert } from './validity-alert';

const expired = { date_validity: '2026-05-10T00:00:00Z', reason: 'old' } as IValidityAlert;
const fresh = { ...expired, date_validity: '2026-06-10T00:00:00Z' };

beforeEach(() => clock.set(new Date('2026-05-10T12:00:00Z')));
afterEach(() => clock.set());

const READY = true;
const NOT_YET = false;

test.each<[string, [IValidityAlert, Partial<ShelfCheck>], boolean]>([
  ['no answer', [fresh, {}], NOT_YET],
  ['on the shelf', [fresh, { isOnShelf: true }], READY],
  ['expired and removed', [expired, { isOnShelf: false }], READY],
  [
    'expired, still there, with a reason that is too short',
    [expired, { isOnShelf: true, justification: 'abc' }],
    NOT_YET,
  ],
  [
    'expired, still there, with a reason',
    [expired, { isOnShelf: true, justification: 'abc ' }],
    READY,
  ],
])('whether an alert can be closed: %s', (_, [task, answer], isReady) => {
  expect(isComplete(task, { ...UNANSWERED, ...answer })).toBe(isReady);
});

test('the closed alert has a typed reason only if an expired product is still on the shelf', () => {
  const corrected = { ...UNANSWERED, isOnShelf: false, justification: 'Ainda na gôndola' };
  expect(withShelfCheck(expired, corrected)).toMatchObject({
    product_was_gondola: false,
    reason: 'Outro motivo',
    justification: '',
    validity_expired: true,
    brigade_created: false,
  });
  // The ERP has taken a count for the second alert, so `brigade_created` is set.
  const written = { quantity: 4, message: 'ok' };
  expect(withShelfCheck(fresh, { ...UNANSWERED, isOnShelf: true }, written)).toMatchObject({
    reason: undefined,
    justification: undefined,
    validity_expired: false,
    brigade_created: true,
  });
});
