import { atStore, clock, DAY, HOUR } from '@mobile/platform';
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
const dayOf = (time: number) => Math.floor(time / DAY);

function expiresToday({ type, origin, created_at, end_at }: Task): boolean {
  const now = clock.today();
  const created = atStore(Date.parse(created_at)).getTime();
  const age = Math.abs(now.getTime() - created) / HOUR;
  const dayEnd = new Date(now).setUTCHours(23, 0, 0, 0);
  const untilDayEnd = Math.abs(dayEnd - now.getTime()) / HOUR;

  switch (type === 'lp' && origin === 'ABI' ? 'aea' : type) {
    case 'apv':
    case 'are':
    case 'ee':
    case 'rg':
    case 'av':
    case 'deb':
    case 'lp':
      return age >= 24 && age + untilDayEnd >= 48;
    case 'asv':
      return age >= 6 * 24;
    case 'aea':
      // These have a last day of their own, in whole UTC days. Rows of a list may give it as `created_at`.
      return dayOf(Date.parse(end_at || created_at)) === dayOf(now.getTime());
    case 'lcm':
    case 'muh':
    case 'ae':
    case 'amv':
      return true;
    default:
      return false;
  }
}
