import type { ITaskHistory } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { isReturned } from './is-returned';

afterEach(() => clock.set());

const entry = (date_action: string, type_action = 'RETURNED') =>
  ({ date_action, type_action }) as ITaskHistory;

const NIGHT = entry('2026-05-21T02:30:00.000Z');

test.each([
  { name: 'the same night', now: '2026-05-21T02:59:00Z', history: [NIGHT], returned: true },
  {
    name: 'after midnight in the store',
    now: '2026-05-21T03:00:00Z',
    history: [NIGHT],
    returned: false,
  },
  {
    name: 'yesterday and today',
    now: '2026-05-21T15:00:00Z',
    history: [NIGHT, entry('2026-05-21T14:00:00Z')],
    returned: true,
  },
  {
    name: 'counted only',
    now: '2026-05-21T02:59:00Z',
    history: [entry('2026-05-21T02:30:00Z', 'COUNTED')],
    returned: false,
  },
  {
    name: 'at no readable time',
    now: '2026-05-21T02:59:00Z',
    history: [entry('ontem')],
    returned: false,
  },
  { name: 'without a history', now: '2026-05-21T02:59:00Z', returned: false },
])('$name', ({ now, history, returned }) => {
  clock.set(new Date(now));
  expect(isReturned({ history })).toBe(returned);
});
