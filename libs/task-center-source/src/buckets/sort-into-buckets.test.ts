import type { IStockRoles } from '@mobile/my-profile-source';
import type { ITask, PermissionName, TaskStep } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { task, taskUser } from '../../testing/task-user';
import { TASK_CENTER, type TaskBuckets } from '../task-buckets';
import { sortIntoBuckets } from './sort-into-buckets';

const EVERYTHING: PermissionName[] = [
  'TASK_MUH',
  'TASK_MUH_APPROVAL',
  'AUDIT_LCM',
  'ASV_TASK',
  'CLEARANCE_PRODUCT_APP',
  'TASK_AEA_GENERAL',
];
const ALL_ROLES: IStockRoles = {
  checker: 'CHECKER',
  prevention: 'PREVENTION',
  create: 'MANAGER',
  approve: 'MANAGER',
};

const filled = (buckets: TaskBuckets) =>
  Object.entries(buckets)
    .filter(([, { pending }]) => pending > 0)
    .map(([key]) => key)
    .join(' ');

interface User {
  rights?: PermissionName[];
  roles?: IStockRoles;
  store?: { format_id: number };
}

const ae = (internal_status: TaskStep): Partial<ITask> => ({ type: 'ae', internal_status });
const aea = (internal_status: TaskStep): Partial<ITask> => ({ type: 'aea', internal_status });
const muh = (internal_status?: TaskStep): Partial<ITask> => ({ type: 'muh', internal_status });

// A bucket has the code of its kind, such as `rg` for restocking; `TASK_KINDS` has them all with their titles.
test.each<[Partial<ITask>, User, string]>([
  [{ type: 'amv' }, {}, 'amv'],
  [{ type: 'apv' }, {}, 'apv'],
  [{ type: 'are' }, {}, 'are'],
  [{ type: 'av' }, {}, 'av'],
  [{ type: 'rg' }, {}, 'rg'],
  [{ type: 'ee' }, {}, 'ee'],
  [{ type: 'ee' }, { store: { format_id: 11 } }, ''],
  [{ type: 'sap' }, { rights: EVERYTHING }, ''],
  [{ type: 'lcm', category: 'audit' }, {}, ''],
  [{ type: 'lcm', category: 'audit' }, { rights: ['AUDIT_LCM'] }, 'lcm'],
  [{ type: 'asv' }, {}, ''],
  [{ type: 'asv' }, { rights: ['ASV_TASK'] }, 'asv'],
  [ae('TO_CHECKER'), {}, ''],
  [ae('TO_CHECKER'), { roles: { prevention: 'PREVENTION' } }, ''],
  [ae('TO_CHECKER'), { roles: ALL_ROLES }, 'ae ae-tools'],
  [ae('TO_PREVENTION'), { roles: { prevention: 'USER' } }, 'ae'],
  [ae('TO_MANAGER_APPROVAL'), { roles: { approve: 'USER' } }, 'ae-approvals'],
  [ae('TO_MANAGER_APPROVAL'), { roles: ALL_ROLES }, 'ae-approvals ae-tools'],
  [ae('AWAIT_DECISION'), { roles: ALL_ROLES }, 'ae-tools'],
  [ae('COMPLETED'), { roles: ALL_ROLES }, ''],
  [muh(), { rights: ['TASK_MUH'] }, 'muh'],
  [muh('TO_MANAGER_APPROVAL'), { rights: ['TASK_MUH'] }, ''],
  [muh('TO_MANAGER_APPROVAL'), { rights: ['TASK_MUH_APPROVAL'] }, 'muh-approvals'],
  [{ type: 'lp', category: 'task' }, { rights: EVERYTHING }, 'lp'],
  [{ type: 'lp', category: 'tool' }, { rights: EVERYTHING }, 'lp-tools'],
  [{ type: 'lp', category: 'tool' }, {}, ''],
  [aea('TO_STOCK_MANAGER'), { rights: ['TASK_AEA_STOCK_MANAGER'] }, 'aea'],
  [aea('TO_STOCK_MANAGER'), { rights: ['TASK_AEA_STORE_MANAGER'] }, ''],
  [aea('TO_STOCK_MANAGER_ADMIN'), { rights: ['TASK_AEA_STOCK_ADM'] }, 'aea-approvals'],
  [aea('TO_MANAGER_APPROVAL'), { rights: ['TASK_AEA_STORE_MANAGER'] }, 'aea-approvals'],
  [{ ...aea('TO_MANAGER_APPROVAL'), category: 'tool' }, { rights: EVERYTHING }, ''],
])('a task with %j, for a user with %j, goes to the buckets "%s"', (fields, user, buckets) => {
  expect(filled(sortIntoBuckets([task('a', fields)], taskUser(user), TASK_CENTER))).toBe(buckets);
});

test('a new task leaves the other buckets as they are', () => {
  const user = taskUser();
  const [a, b, c] = [task('a'), task('b', { type: 'apv' }), task('c')];
  const before = sortIntoBuckets([a, b], user, TASK_CENTER);
  const after = sortIntoBuckets([a, b, c], user, before);
  expect(after.rg).toEqual({ pending: 2, tasks: [a, c] });
  expect(after.apv).toBe(before.apv);
  expect(sortIntoBuckets([a, b, c], user, after)).toBe(after);
});

test('an empty list of tasks empties all buckets except the one that is filled elsewhere', () => {
  const managements = { pending: 1, tasks: [task('a')] };
  const before = sortIntoBuckets([task('b')], taskUser(), { 'ae-managements': managements });
  const after = sortIntoBuckets([], taskUser(), before);
  expect(filled(after)).toBe('ae-managements');
});
