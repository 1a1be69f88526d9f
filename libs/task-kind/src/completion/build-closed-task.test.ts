import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { buildClosedTask } from './build-closed-task';

afterEach(() => clock.set());

test('a task is closed in the phone’s own time, unless its kind writes another', () => {
  clock.set(new Date('2026-03-02T12:00:00.400Z'));
  const task = { hash: 'a', state: 'PENDING' } as ITask;
  const closed = buildClosedTask(task, 'Ana');
  expect(closed).toMatchObject({ hash: 'a', state: 'COMPLETED', user_closed: 'Ana' });
  expect(closed.date_closed).toMatch(/^2026-03-0\dT\d\d:\d\d:00[+-]\d\d:\d\d$/);
  expect(closed.updated_at).toBe(closed.date_closed);

  const audit = buildClosedTask(task, 'Ana', (now) => ({ date_closed: now.toISOString() }));
  expect(audit.date_closed).toBe('2026-03-02T12:00:00.400Z');
});
