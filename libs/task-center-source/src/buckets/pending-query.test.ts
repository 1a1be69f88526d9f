import { MODULES_STATUS, type PermissionName } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { taskUser } from '../../testing/task-user';
import { pendingQuery } from './pending-query';

afterEach(() => clock.set());

const FOR_ALL = ['av', 'rg', 'ee', 'ae', 'apv', 'are', 'amv'];

const query = (rights: PermissionName[], switches?: typeof MODULES_STATUS) =>
  pendingQuery('B031', taskUser({ rights }).hasPermByName, switches);

// Some kinds are asked for only if the user has the right to them. The right to approve isn't enough.
test.each<[PermissionName[], string[]]>([
  [[], FOR_ALL],
  [['TASK_MUH_APPROVAL'], FOR_ALL],
  [
    ['CLEARANCE_PRODUCT_APP', 'TASK_MUH', 'AUDIT_LCM', 'ASV_TASK', 'TASK_AEA_GENERAL'],
    ['asv', 'muh', 'lcm', 'lp', ...FOR_ALL],
  ],
])('for a user with the rights %j, the service is asked for the kinds %j', (rights, kinds) => {
  expect(query(rights)).toEqual({
    store: 'B031',
    $or: [{ type: { $nin: ['sap', 'apc', 'aem'], $in: kinds } }],
    state: 'PENDING',
  });
});

test('wholesale adjustments (`aea`) are asked for if they are switched on and open today', () => {
  clock.set(new Date('2026-03-02T23:30:00-03:00'));
  const switches = { ...MODULES_STATUS, aea: true, muh: false };
  // In UTC the next day has begun.
  const today = '2026-03-03T00:00:00.000Z';
  expect(query(['TASK_AEA_STOCK_ADM', 'TASK_MUH'], switches).$or).toEqual([
    { type: { $nin: ['sap', 'apc', 'aem'], $in: FOR_ALL } },
    { type: { $eq: 'aea' }, start_at: { $lte: today }, end_at: { $gte: today } },
  ]);
});
