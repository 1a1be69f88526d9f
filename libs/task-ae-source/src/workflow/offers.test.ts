import { expect, test } from 'vitest';
import { task } from '../../testing/task';
import { canAskRecount, canRestart } from './offers';

const waiting = { internal_status: 'AWAIT_DECISION' } as const;
const reviewed = { internal_status: 'TO_PREVENTION' } as const;

test.each([
  ['a count under review', task(reviewed, 'CHECKER COUNTED 1 1'), true, false],
  ['one that was returned before', task(reviewed, 'MANAGER RETURNED'), false, false],
  ['the count of an alert', task({ ...reviewed, origin: 'RIN' }), false, false],
  ['a task that is being counted', task(), false, false],
  ['an alert that waits', task({ ...waiting, origin: 'RIN' }, 'SYSTEM CREATED'), false, true],
  ['a task that waits and has no history', task(waiting), false, true],
  ['a task that waits after a return', task(waiting, 'MANAGER RETURNED'), false, true],
  ['any other task that waits', task(waiting, 'MANAGER STARTED'), false, false],
])('%s may be counted anew, or sent to the checker', (_, judged, recount, restart) =>
  expect([canAskRecount(judged), canRestart(judged)]).toEqual([recount, restart]),
);
