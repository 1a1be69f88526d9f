import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

const STORE_OFFSET = 3 * 60 * 60_000;

function isToday(date: string): boolean {
  const time = Date.parse(date) - STORE_OFFSET;
  return !Number.isNaN(time) && new Date(time).toISOString().startsWith(clock.todayDateString());
}

/** Somebody asked for another count today. What was returned on an earlier day is pending like all the rest. */
export const isReturned = ({ history }: Pick<ITask, 'history'>): boolean =>
  (history ?? []).some(
    ({ type_action, date_action }) => type_action === 'RETURNED' && isToday(date_action),
  );
