import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

/** Somebody asked for another count today. What was returned on an earlier day is pending like all the rest. */
export const isReturned = ({ history }: Pick<ITask, 'history'>): boolean =>
  (history ?? []).some(
    ({ type_action, date_action }) => type_action === 'RETURNED' && clock.isToday(date_action),
  );
