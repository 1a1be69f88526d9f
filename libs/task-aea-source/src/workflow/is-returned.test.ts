import type { ITaskHistory } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { isReturned } from './is-returned';

afterEach(() => clock.set());

const entry = (date_action: string, type_action = 'RETURNED') =>
  ({ date_action, type_action }) as ITaskHistory;

const NIGHT = entry('2026-05-21T02:30:00.000Z');

test.each([
  ['the same night', '2026-05-21T02:59:00Z', [NIGHT], true],
  ['after midnight in the store', '2026-05-21T03:00:00Z', [NIGHT], false],
  ['yesterday and today', '2026-05-21T15:00:00Z', [NIGHT, entry('2026-05-21T14:00:00Z')], true],
  ['counted only', '2026-05-21T02:59:00Z', [entry('2026-05-21T02:30:00Z', 'COUNTED')], false],
  ['at no readable time', '2026-05-21T02:59:00Z', [entry('ontem')], false],
  ['without a history', '2026-05-21T02:59:00Z', undefined, false],
])('%s', (_, now, history, returned) => {
  clock.set(new Date(now));
  expect(isReturned({ history })).toBe(returned);
});
