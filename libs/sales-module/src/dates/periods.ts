import { clock } from '@mobile/platform';
import { mountWeekComparizon as lastYearsDay } from './comparable-day';

/** The first and last day of a period and of the one that it is compared with, as people write them: "10/03/2025". */
export interface PeriodTexts {
  todayStart: string;
  todayEnd: string;
  comparationStart: string;
  comparationEnd: string;
}

const isoDay = (date: Date) => date.toISOString().slice(0, 10);

/** "2025-03-10" as "10/03/2025". */
const formatDay = (date: Date) => isoDay(date).split('-').reverse().join('/');

/**
 * The first and last day of this month so far, and of last year's compared days: `dap` by date, `daps` by weekday. They
 * are only for people to read: the service works out its own. All is store time, but other apps expect the first day's
 * month to be that of the device's clock.
 */
function periodDates() {
  const dEnd = clock.today();
  const dStart = new Date(Date.UTC(dEnd.getUTCFullYear(), clock.now().getMonth(), 1));
  const yearBefore = dEnd.getUTCFullYear() - 1;
  return {
    dStart,
    dEnd,
    dapStart: new Date(Date.UTC(yearBefore, dStart.getUTCMonth(), 1)),
    dapEnd: new Date(Date.UTC(yearBefore, dEnd.getUTCMonth(), dEnd.getUTCDate())),
    dapsStart: lastYearsDay(dStart),
    dapsEnd: lastYearsDay(dEnd),
  };
}

/** Compared with the same weekdays of the same weeks of last year. */
export function sameWeekdays(): PeriodTexts {
  const { dStart, dEnd, dapsStart, dapsEnd } = periodDates();
  return periodTexts(dStart, dEnd, dapsStart, dapsEnd);
}

/** Compared with the same dates of last year. */
export function sameDates(): PeriodTexts {
  const { dStart, dEnd, dapStart, dapEnd } = periodDates();
  return periodTexts(dStart, dEnd, dapStart, dapEnd);
}

/** Periods by their last days, or from the first to the last one, with the blank at the end that other apps expect. */
export function periodLabel(
  { todayStart, todayEnd, comparationStart, comparationEnd }: PeriodTexts,
  isMonth: boolean,
): { today: string; comparation: string } {
  if (!isMonth) return { today: todayEnd, comparation: comparationEnd };
  return {
    today: `${todayStart} - ${todayEnd} `,
    comparation: `${comparationStart} - ${comparationEnd} `,
  };
}

const periodTexts = (from: Date, to: Date, pastFrom: Date, pastTo: Date): PeriodTexts => ({
  todayStart: formatDay(from),
  todayEnd: formatDay(to),
  comparationStart: formatDay(pastFrom),
  comparationEnd: formatDay(pastTo),
});
