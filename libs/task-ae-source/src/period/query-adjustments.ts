import type { ReadFrom } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import type { IStockAdjustment } from '../stock-adjustment';
import { getPeriod } from './get-period';

interface Period {
  storeId: string;
  /** A week ago, if missing. */
  initialDate?: Date;
  /** Today, if missing. */
  finalDate?: Date;
}

const MAX_ROWS = 10_000;

/** The adjustments that a store began in a period, whatever has become of them. The service gives the newest first. */
export function queryAdjustments(readFrom: ReadFrom, { storeId, initialDate, finalDate }: Period) {
  const [from, to] = getPeriod(initialDate, finalDate);
  const query = {
    store: { $in: [storeId] },
    state: { $in: ['PENDING', 'COMPLETED', 'CANCELED', 'DISCARTED'] },
    type: 'ae',
    created_at: { $gte: from, $lte: to },
  };
  return readFrom(TasksClient).findTasksByQuery<IStockAdjustment>(query, 0, MAX_ROWS);
}
