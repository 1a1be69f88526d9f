import { registerModule } from '@mobile/feature-kit';
import type { PermissionName } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { taskUser } from '../../testing/task-user';
import type { BucketKey } from '../buckets/center-kinds';
import type { TaskBuckets } from '../task-buckets';
import { sumDayCounts } from './day-summary';
import { summarize } from './summarize';

const buckets = (counts: Partial<Record<BucketKey, number>>): TaskBuckets =>
  Object.fromEntries(Object.entries(counts).map(([key, pending]) => [key, { pending, tasks: [] }]));

const day = (task: object, audit: object) =>
  sumDayCounts('B031', [
    { store: { store: 'B031', category: 'audit' }, metrics: { ...audit } },
    { store: { store: 'B031', category: 'task' }, metrics: { ...task } },
  ]);

registerModule('/task/rg');
registerModule('/audit/lcm');

const FULL = {
  // Only tasks that a card counts are pending: not those to approve or of a tool. And this build lacks the module for
  // expiry alerts (`av`), so nobody can open them.
  counts: { rg: 1, av: 3, lcm: 2, 'ae-approvals': 5, 'lp-tools': 7 },
  task: { COMPLETED: '2', PROCESSING: '1', PENDING: 9, CANCELED: 4 },
  audit: { COMPLETED: 6 },
};
const NOTHING = { pending: 0, completed: 0, percent: 100 };

test.each<[PermissionName[], typeof FULL, object]>([
  [
    ['TASK_MANAGEMENT', 'AUDIT_LCM'],
    FULL,
    {
      pending: 3,
      completed: 9,
      percent: 75,
      task: { pending: 1, completed: 3, percent: 75 },
      audit: { pending: 2, completed: 6, percent: 75 },
    },
  ],
  [
    ['AUDIT_LCM'],
    FULL,
    {
      pending: 2,
      completed: 6,
      percent: 75,
      task: NOTHING,
      audit: { pending: 2, completed: 6, percent: 75 },
    },
  ],
  [[], FULL, { ...NOTHING, task: NOTHING, audit: NOTHING }],
])(
  'a user with the rights %j sees the progress of what they may do',
  (rights, { counts, task, audit }, summary) => {
    const { hasPermByName } = taskUser({ rights });
    expect(summarize(buckets(counts), day(task, audit), hasPermByName)).toEqual(summary);
  },
);

test('a day without any tasks is 100 % done, and one with only pending tasks 0 %', () => {
  const { hasPermByName } = taskUser({ rights: ['TASK_MANAGEMENT'] });
  const none = sumDayCounts('B031', []);
  expect(summarize(buckets({ rg: 2 }), none, hasPermByName).task.percent).toBe(0);
  expect(summarize({}, none, hasPermByName).percent).toBe(100);
});
