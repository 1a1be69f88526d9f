import { type FoundRequests, type From, type LookingUp, notify } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock, NO_ANSWER } from '@mobile/platform';
import dayjs from 'dayjs';
import { rulesOf } from '../motives/motives';
import type { IPriceChange } from '../price-change';

interface Period {
  storeId: string;
  /** The app lists the last days. Other days are for modules that are built elsewhere. */
  initialDate?: Date | string;
  finalDate?: Date | string;
}

const MOST = 10_000;

/** Whole days of this device. */
function findWithin(
  from: From,
  { storeId, initialDate, finalDate }: Period,
  { state, time, days }: { state: string[]; time: 'created_at' | 'date_closed'; days: number },
) {
  const today = dayjs(clock.now());
  const first = initialDate ? dayjs(initialDate) : today.subtract(days, 'day');
  const last = finalDate ? dayjs(finalDate) : today;
  return from(TasksClient).findTasksByQuery<IPriceChange>(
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
    MOST,
  );
}

export const findPendingsSAPTask = (from: From, period: Period) =>
  findWithin(from, period, { state: ['PENDING'], time: 'created_at', days: 60 });

export const findCompletedSAPTask = (from: From, period: Period) =>
  findWithin(from, period, {
    state: ['COMPLETED', 'CANCELED', 'DISCARTED'],
    time: 'date_closed',
    days: 5,
  });

export const isListedFor =
  (isManager: boolean) =>
  ({ request }: IPriceChange): boolean =>
    isManager || rulesOf(request?.motive_type)?.isListedToAll === true;

const resultOf = ({ status, data }: Awaited<ReturnType<typeof findWithin>>) =>
  status < 400 ? (data?.result ?? []) : undefined;

const isOpen = ({ state }: IPriceChange) => state === 'PENDING';

/**
 * What the store has asked for of late: first what is open, then what was answered. A half that doesn't come stays as
 * it was `before`.
 */
export async function findRequests(
  { from, isRenewal }: LookingUp,
  storeId: string,
  isManager: boolean,
  before: IPriceChange[],
): Promise<FoundRequests<IPriceChange>> {
  const pending = await findPendingsSAPTask(from, { storeId });
  if (pending.status >= 400 && !isRenewal) {
    notify('error', 'Houve um erro ao localizar as solicitações pendentes. Tente novamente.');
  }
  // Who finds nobody on the line doesn't wait for the same a second time.
  const completed =
    pending.status === NO_ANSWER ? pending : await findCompletedSAPTask(from, { storeId });
  if (completed.status >= 400 && !isRenewal) {
    notify('error', 'Houve um erro ao localizar as solicitações completas. Tente novamente.');
  }
  const closed = resultOf(completed) ?? before.filter((request) => !isOpen(request));
  const open = resultOf(pending) ?? before.filter(isOpen);
  // One may have been answered since it was found open.
  const answered = new Set(closed.map(({ _id }) => _id));
  const found = [...open.filter(({ _id }) => !answered.has(_id)), ...closed];
  return {
    list: found.filter(isListedFor(isManager)),
    hasFailed: pending.status >= 400 || completed.status >= 400,
  };
}
