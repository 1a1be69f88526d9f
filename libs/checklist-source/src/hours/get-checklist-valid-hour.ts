import { clock, HOUR_MS } from '@mobile/platform';
import type { Daily } from '../daily';

/**
 * When a store's opening or closing checklist may be answered. Both instants are in store time, as `clock.today()` is.
 */
interface ValidHour {
  /** Now is within these hours. */
  isValid: boolean;
  /** Missing while nobody knows when the store opens or closes. */
  initialHour?: Date;
  finalHour?: Date;
  /** The hours have begun. */
  isAfter: boolean;
  /** The hours haven't ended. */
  isBefore: boolean;
}

const MINUTE_MS = 60_000;

/** How long before and after the store opens, or closes, its checklist may be answered. */
const OPEN_HOUR = 2 * HOUR_MS;
const CLOSE_HOUR = 3 * HOUR_MS;

const UNKNOWN: ValidHour = { isValid: false, isAfter: false, isBefore: false };

/**
 * After midnight, these are the hours of the new day.
 * @param hourRaw when the store opens or closes today, "HH:mm"
 */
export function getChecklistValidHour(hourRaw: string | undefined, type: Daily['type']): ValidHour {
  const [hours = Number.NaN, minutes = Number.NaN] = (hourRaw ?? '').split(':').map(Number);
  const base = Date.parse(clock.todayDateString()) + hours * HOUR_MS + minutes * MINUTE_MS;
  if (Number.isNaN(base)) return UNKNOWN;
  const margin = type === 'OPEN' ? OPEN_HOUR : CLOSE_HOUR;
  const initialHour = new Date(base - margin);
  const finalHour = new Date(base + margin);
  const now = clock.today();
  const isAfter = now >= initialHour;
  const isBefore = now < finalHour;
  return { isValid: isAfter && isBefore, initialHour, finalHour, isAfter, isBefore };
}
