import type { TaskStep } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { type Decision, decisionChange, outcomeOf } from './decisions';

const MANAGER = 'TO_MANAGER_APPROVAL';
const ADMIN = 'TO_STOCK_MANAGER_ADMIN';
const COUNTER = 'TO_STOCK_MANAGER';

/** Step, origin and decision, then the new step, the role that is written, and whether it ends the task. */
test.each<[TaskStep, string, Decision, string | undefined]>([
  [MANAGER, 'AEA', 'APPROVED', `${ADMIN} MANAGER`],
  [MANAGER, 'AEN', 'JUSTIFIED', `${ADMIN} MANAGER`],
  [MANAGER, 'AEA', 'REJECTED', 'REJECTED MANAGER closes'],
  [MANAGER, 'AEN', 'DISCARTED', 'DISCARTED MANAGER closes'],
  [MANAGER, 'AEA', 'RETURNED', undefined],
  [ADMIN, 'AEA', 'APPROVED', 'TO_UPDATE_ERP STOCK_MANAGER_ADMIN closes'],
  [ADMIN, 'AEA', 'RETURNED', `${COUNTER} STOCK_MANAGER_ADMIN`],
  [ADMIN, 'AEN', 'REJECTED', 'REJECTED STOCK_MANAGER_ADMIN closes'],
  [ADMIN, 'AEN', 'DISCARTED', 'DISCARTED STOCK_MANAGER_ADMIN closes'],
  [COUNTER, 'AEN', 'DISCARTED', 'DISCARTED STOCK_MANAGER closes'],
  [COUNTER, 'AEA', 'DISCARTED', undefined],
  [COUNTER, 'AEA', 'APPROVED', undefined],
  ['TO_UPDATE_ERP', 'AEA', 'APPROVED', undefined],
])('at %s a task of %s that is %s', (internal_status, origin, decision, expected) => {
  const task = { internal_status, origin };
  const outcome = outcomeOf(task, decision);
  const change = outcome && decisionChange(task, decision, outcome);
  const { internal_status: to, state } = change?.set ?? {};
  const words = change && [
    to,
    change.entries[0]?.type_user_action,
    ...(change.closes ? ['closes'] : []),
  ];
  expect(words?.join(' ')).toBe(expected);
  expect(state).toBe(change && (change.closes ? 'COMPLETED' : 'PENDING'));
});
