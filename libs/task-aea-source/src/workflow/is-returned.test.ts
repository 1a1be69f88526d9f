import type { ITaskHistory } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { isReturned } from './is-returned';

afterEach(() => clock.set());

const entry = (date_action: string, type_action = 'RETURNED') =>
  ({ date_action, type_action }) as ITaskHistory;

/** Half past eleven in the evening in the store, whose clock is three hours behind UTC. */
const EVENING = entry('2026-05-21T02:30:00.000Z');

test.each([
  {
    name: 'returned in the evening, seen the same evening',
    now: '2026-05-21T02:59:00Z',
    history: [EVENING],
    returned: true,
  },
  {
    name: 'returned in the evening, seen after midnight in the store',
    now: '2026-05-21T03:00:00Z',
    history: [EVENING],
    returned: false,
  },
  {
    name: 'returned yesterday and again today',
    now: '2026-05-21T15:00:00Z',
    history: [EVENING, entry('2026-05-21T14:00:00Z')],
    returned: true,
  },
  {
    name: 'counted, not returned',
    now: '2026-05-21T02:59:00Z',
    history: [entry('2026-05-21T02:30:00Z', 'COUNTED')],
    returned: false,
  },
  {
    name: 'returned at a time that can’t be read',
    now: '2026-05-21T02:59:00Z',
    history: [entry('ontem')],
    returned: false,
  },
  { name: 'a task without a history', now: '2026-05-21T02:59:00Z', returned: false },
])('$name', ({ now, history, returned }) => {
  clock.set(new Date(now));
  expect(isReturned({ history })).toBe(returned);
});
