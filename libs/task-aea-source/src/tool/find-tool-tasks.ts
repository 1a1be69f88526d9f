import type { ReadFrom } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';

const MAX_ROWS = 5000;

/** Finds the user's own counts that are still open, and the store's products with negative stock. */
export function findToolTasks(readFrom: ReadFrom, store: string, userAD: string) {
  // The service stores a day as its midnight in UTC, and expects today's by the same clock.
  const today = `${clock.now().toISOString().slice(0, 10)}T00:00:00.000Z`;
  const query = {
    type: { $eq: 'aea' },
    store,
    $or: [
      {
        state: 'PENDING',
        start_at: { $lte: today },
        end_at: { $gte: today },
        // Also finds what the user has created and a colleague counted.
        'history.userad_action': userAD,
        'history.type_action': 'COUNTED',
      },
      { origin: 'AEN', category: 'tool' },
    ],
  };
  return readFrom(TasksClient).findTasksByQuery<IWholesaleAdjustment>(query, 0, MAX_ROWS);
}

/** Whether the record is still a product with negative stock, of which nobody has made a task. */
export const isNegativeStock = ({ category }: IWholesaleAdjustment): boolean => category === 'tool';

export const isOpenTask = ({ state, category }: IWholesaleAdjustment): boolean =>
  state === 'PENDING' && category === 'task';
