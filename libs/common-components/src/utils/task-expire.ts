import { clock, DAY_MS, HOUR_MS, toStoreTime } from '@mobile/platform';
import type { IStateTag } from '../models';

interface Task {
  type: string;
  origin?: string | null;
  created_at: string;
  end_at?: string | null;
}

const EXPIRES_TODAY: IStateTag[] = [{ state: 'error', text: 'Expira hoje' }];

/** The tag of a task that has to be done by tonight's closing of the store. */
export function taskExpire(task: Task): IStateTag[] | undefined {
  return expiresToday(task) ? EXPIRES_TODAY : undefined;
}

/** The number of a day in UTC, to compare two. */
const dayOf = (time: number) => Math.floor(time / DAY_MS);

/** The hour at which the stores close. */
const CLOSING = 23;

function expiresToday({ type, origin, created_at, end_at }: Task): boolean {
  // Store time, written as if it were UTC: `setUTCHours` below sets an hour of the store.
  const now = clock.today();

  // Wholesale stock adjustments have a last day of their own, in whole UTC days, as have clearances that the job for
  // ageing stock ("ABI") has raised. A list's row without `end_at` has that day in `created_at`.
  const hasLastDay = type === 'aea' || (type === 'lp' && origin === 'ABI');
  if (hasLastDay) return dayOf(Date.parse(end_at || created_at)) === dayOf(now.getTime());

  // Moved back like `now`. The task's age is the distance between the two, whichever is later.
  const created = toStoreTime(Date.parse(created_at)).getTime();
  const hoursOld = Math.abs(now.getTime() - created) / HOUR_MS;
  const closing = new Date(now).setUTCHours(CLOSING, 0, 0, 0);
  // After the closing, the hours since then.
  const hoursUntilClosing = Math.abs(closing - now.getTime()) / HOUR_MS;

  switch (type) {
    // These have to be done within 48 hours. They expire today if that time is up before the store closes.
    case 'apv':
    case 'are':
    case 'ee':
    case 'rg':
    case 'av':
    case 'deb': // only the task service knows this kind
    case 'lp':
      return hoursOld + hoursUntilClosing >= 48;
    // These have a week, and the tag from its last day on.
    case 'asv':
      return hoursOld >= 6 * 24;
    // These have to be done on the day on which they come. Older ones are overdue, and have the tag as well.
    case 'lcm':
    case 'muh':
    case 'ae':
    case 'amv':
      return true;
    default:
      return false;
  }
}
