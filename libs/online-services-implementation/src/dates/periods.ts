import { clock } from '@mobile/platform';
import type { PeriodTexts } from '@mobile/sales-module';
import dayjs, { type Dayjs } from 'dayjs';
import isoWeek from 'dayjs/plugin/isoWeek';
import utc from 'dayjs/plugin/utc';

dayjs.extend(isoWeek);
dayjs.extend(utc);

/**
 * The first day of last year with the same week number and the same weekday; 31 December if there is none, and for 31
 * December itself. Nothing but the numbers counts: 29/12/2025 lies in week 1 already, and is compared with 01/01/2024.
 */
export function comparableDay(date: Dayjs): Dayjs {
  const first = date.subtract(1, 'year').startOf('year');
  const last = first.endOf('year').startOf('day');
  if (date.month() === 11 && date.date() === 31) return last;
  let day = first;
  while (day.isBefore(last)) {
    if (day.isoWeek() === date.isoWeek() && day.isoWeekday() === date.isoWeekday()) return day;
    day = day.add(1, 'day');
  }
  return last;
}

const formatDay = (date: Dayjs) => date.format('DD/MM/YYYY');

/**
 * This year up to today, beside the same span of last year. For a 1 January in week 52 or 53, `sameDayLastYear` may
 * give 31 December, after the span's end.
 */
function periodsWith(sameDayLastYear: (date: Dayjs) => Dayjs): PeriodTexts {
  const today = dayjs.utc(clock.today());
  const start = today.startOf('year');
  return {
    todayStart: formatDay(start),
    todayEnd: formatDay(today),
    comparationStart: formatDay(sameDayLastYear(start)),
    comparationEnd: formatDay(sameDayLastYear(today)),
  };
}

/** Compared with the same weekdays of the same weeks of last year. */
export const sameWeekdays = () => periodsWith(comparableDay);

/** Compared with the same dates of last year. For 29 February that is 1 March. */
export const sameDates = () =>
  periodsWith((date) => dayjs.utc(new Date(Date.UTC(date.year() - 1, date.month(), date.date()))));
