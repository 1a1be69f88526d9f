import type { ReadFrom } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock, DAY_MS } from '@mobile/platform';
import type { IMeterTask } from '../meter-task';
import type { IReading } from './daily-use';

/** Four more than are shown: the first day's use counts from the reading before it. */
const QUERIED_DAYS = 34;

const last_30d = (store: string, meter_type?: string) => [
  {
    $match: {
      store,
      state: { $in: ['COMPLETED', 'CANCELED'] },
      type: 'muh',
      meter_type,
      created_at: { $gte: new Date(clock.now().getTime() - QUERIED_DAYS * DAY_MS).toISOString() },
    },
  },
  { $addFields: { day: { $dateToString: { format: '%Y-%m-%d', date: '$created_at' } } } },
  { $sort: { created_at: 1 } },
  {
    $group: {
      _id: '$day',
      meter_reading: { $max: '$meter_reading' },
      meter_type: { $max: '$meter_type' },
      // "COMPLETED" if a day's task was cancelled and another one completed.
      state: { $max: '$state' },
      meter_avg: { $max: '$meter_avg' }, // not shown
    },
  },
  { $sort: { _id: -1 } },
];

interface Readings {
  /** The kind at the store's last reading. */
  meterType?: string;
  /** Newest first. */
  rows: IReading[];
}

/** The last days' readings of the store's present meter. Undefined after a failure. */
export async function fetchReadings(
  readFrom: ReadFrom,
  store: string,
): Promise<Readings | undefined> {
  const query = { store, state: 'COMPLETED', type: 'muh' };
  // The service lists the newest first, and only that one is asked for.
  const last = await readFrom(TasksClient).findTasksByQuery<IMeterTask>(query, 0, 1, {
    meter_type: 1,
  });
  if (last.status >= 400) return undefined;
  const [task] = last.data?.result ?? [];
  if (!task) return { rows: [] };
  const { status, data } = await readFrom(TasksClient).findTasksByAggregation<IReading>(
    last_30d(store, task.meter_type),
  );
  if (status >= 400 || !Array.isArray(data)) return undefined;
  return { meterType: task.meter_type, rows: data };
}
