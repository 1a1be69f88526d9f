import { expect, test } from 'vitest';
import { task } from '../../testing/task';
import { canRequestRecount, canRestart } from './allowed-actions';

const waiting = { internal_status: 'AWAIT_DECISION' } as const;
const reviewed = { internal_status: 'TO_PREVENTION' } as const;

const nothing = { recount: false, restart: false };
const recount = { ...nothing, recount: true };
const restart = { ...nothing, restart: true };

// `task` gets a task's fields, then its history: who did what, and how much was found on the sales floor and in the
// stockroom.
test.each([
  ['a count under review', task(reviewed, 'CHECKER COUNTED 1 1'), recount],
  ['a count that follows on a return', task(reviewed, 'MANAGER RETURNED'), nothing],
  ['the count of an alert', task({ ...reviewed, origin: 'RIN' }), nothing],
  ['a task that is being counted', task(), nothing],
  ['an alert that waits', task({ ...waiting, origin: 'RIN' }, 'SYSTEM CREATED'), restart],
  ['a task that waits and has no history', task(waiting), restart],
  ['a task that waits after a return', task(waiting, 'MANAGER RETURNED'), restart],
  ['any other task that waits', task(waiting, 'MANAGER STARTED'), nothing],
])('the right steps are offered for %s', (_, judged, offers) =>
  expect({ recount: canRequestRecount(judged), restart: canRestart(judged) }).toEqual(offers),
);
