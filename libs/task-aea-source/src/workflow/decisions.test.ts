import type { TaskStep } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { type Decision, getDecisionChange, getOutcome } from './decisions';

const MANAGER = 'TO_MANAGER_APPROVAL';
const ADMIN = 'TO_STOCK_MANAGER_ADMIN';
const COUNTER = 'TO_STOCK_MANAGER';

interface Case {
  from: TaskStep;
  origin: string;
  decision: Decision;
  /**
   * The new step, the user's role in the history, and "closes" if the task ends there. Absent where the step doesn't
   * allow the decision.
   */
  leads?: string;
}

test.each<Case>([
  { from: MANAGER, origin: 'AEA', decision: 'APPROVED', leads: `${ADMIN} MANAGER` },
  { from: MANAGER, origin: 'AEN', decision: 'JUSTIFIED', leads: `${ADMIN} MANAGER` },
  { from: MANAGER, origin: 'AEA', decision: 'REJECTED', leads: 'REJECTED MANAGER closes' },
  { from: MANAGER, origin: 'AEN', decision: 'DISCARTED', leads: 'DISCARTED MANAGER closes' },
  { from: MANAGER, origin: 'AEA', decision: 'RETURNED' },
  {
    from: ADMIN,
    origin: 'AEA',
    decision: 'APPROVED',
    leads: 'TO_UPDATE_ERP STOCK_MANAGER_ADMIN closes',
  },
  { from: ADMIN, origin: 'AEA', decision: 'RETURNED', leads: `${COUNTER} STOCK_MANAGER_ADMIN` },
  {
    from: ADMIN,
    origin: 'AEN',
    decision: 'REJECTED',
    leads: 'REJECTED STOCK_MANAGER_ADMIN closes',
  },
  {
    from: ADMIN,
    origin: 'AEN',
    decision: 'DISCARTED',
    leads: 'DISCARTED STOCK_MANAGER_ADMIN closes',
  },
  { from: COUNTER, origin: 'AEN', decision: 'DISCARTED', leads: 'DISCARTED STOCK_MANAGER closes' },
  { from: COUNTER, origin: 'AEA', decision: 'DISCARTED' },
  { from: COUNTER, origin: 'AEA', decision: 'APPROVED' },
  { from: 'TO_UPDATE_ERP', origin: 'AEA', decision: 'APPROVED' },
])(
  'at step $from, a task of origin $origin: $decision',
  ({ from: internal_status, origin, decision, leads: expected }) => {
    const task = { internal_status, origin };
    const outcome = getOutcome(task, decision);
    const change = outcome && getDecisionChange(task, decision, outcome);
    const { internal_status: to, state } = change?.changes ?? {};
    const words = change && [
      to,
      change.historyEntries[0]?.type_user_action,
      ...(change.closesTask ? ['closes'] : []),
    ];
    expect(words?.join(' ')).toBe(expected);
    expect(state).toBe(change && (change.closesTask ? 'COMPLETED' : 'PENDING'));
  },
);
