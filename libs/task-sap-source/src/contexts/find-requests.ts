import {
  type FoundRequests,
  type LazyFetchContext,
  notify,
  type ReadFrom,
} from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import { rulesOf } from '../motives/motives';
import type { IPriceChange } from '../price-change';

interface Period {
  storeId: string;
  /**
   * If absent, the period has the last days, as in this app's own lists. Modules that are built elsewhere may ask for
   * another.
   */
  initialDate?: Date | string;
  finalDate?: Date | string;
}

const MAX_ROWS = 10_000;

/**
 * The period has whole days of this device, to the minute.
 *
 * @param days how far it goes back without an `initialDate`
 */
function findInPeriod(
  readFrom: ReadFrom,
  { storeId, initialDate, finalDate }: Period,
  { state, time, days }: { state: string[]; time: 'created_at' | 'date_closed'; days: number },
) {
  const today = dayjs(clock.now());
  const first = initialDate ? dayjs(initialDate) : today.subtract(days, 'day');
  const last = finalDate ? dayjs(finalDate) : today;
  return readFrom(TasksClient).findTasksByQuery<IPriceChange>(
    {
      store: { $in: [storeId] },
      state: { $in: state },
      type: 'sap',
      [time]: {
        $gte: first.hour(0).minute(0).toISOString(),
        $lte: last.hour(23).minute(59).toISOString(),
      },
    },
    0,
    MAX_ROWS,
  );
}

export const findPendingsSAPTask = (readFrom: ReadFrom, period: Period) =>
  findInPeriod(readFrom, period, { state: ['PENDING'], time: 'created_at', days: 60 });

export const findCompletedSAPTask = (readFrom: ReadFrom, period: Period) =>
  findInPeriod(readFrom, period, {
    state: ['COMPLETED', 'CANCELED', 'DISCARTED'],
    time: 'date_closed',
    // The list tells the user so (`LIST_RULES`).
    days: 5,
  });

/** Checkers see only some motives (`isListedToAll`). */
const isListedFor =
  (isManager: boolean) =>
  ({ request }: IPriceChange): boolean =>
    isManager || rulesOf(request?.motive_type)?.isListedToAll === true;

const resultOf = ({ status, data }: Awaited<ReturnType<typeof findInPeriod>>) =>
  status < 400 ? (data?.result ?? []) : [];

/** Finds the store's requests: first the open ones, then those answered lately. */
export async function findRequests(
  { readFrom, isBackground }: LazyFetchContext,
  storeId: string,
  isManager: boolean,
): Promise<FoundRequests<IPriceChange>> {
  const pending = await findPendingsSAPTask(readFrom, { storeId });
  if (pending.status >= 400 && !isBackground) {
    notify('error', 'Houve um erro ao localizar as solicitações pendentes. Tente novamente.');
  }
  const completed = await findCompletedSAPTask(readFrom, { storeId });
  if (completed.status >= 400 && !isBackground) {
    notify('error', 'Houve um erro ao localizar as solicitações completas. Tente novamente.');
  }
  const closed = resultOf(completed);
  // A request that was answered between the two calls is in both lists.
  const answered = new Set(closed.map(({ _id }) => _id));
  const found = [...resultOf(pending).filter(({ _id }) => !answered.has(_id)), ...closed];
  return {
    list: found.filter(isListedFor(isManager)),
    hasFailed: pending.status >= 400 || completed.status >= 400,
  };
}
