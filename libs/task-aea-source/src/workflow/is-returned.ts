import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

/** Whether somebody asked for another count today. Tasks that were returned on an earlier day count as pending. */
export const isReturned = ({ history }: Pick<ITask, 'history'>): boolean =>
  (history ?? []).some(
    ({ type_action, date_action }) => type_action === 'RETURNED' && clock.isToday(date_action),
  );
