import { expect, test } from 'vitest';
import { task } from '../../testing/task-user';
import { countFinished, TASK_SUMMARY } from './day-summary';

test.each([
  ['task', 1, 0],
  ['audit', 0, 1],
  ['tool', 0, 0],
] as const)('a closed %s counts as %i tasks and %i audits', (category, tasks, audits) => {
  const counted = countFinished(TASK_SUMMARY, task('a', { category }));
  const counters = { task_finished: tasks, audit_finished: audits, finished: tasks + audits };
  expect(counted).toEqual({ ...TASK_SUMMARY, ...counters });
});
