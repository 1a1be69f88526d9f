import type { TaskStep } from '@mobile/ondra-br-common-components';
import { clock, DAY_MS } from '@mobile/platform';

/**
 * Conditions in the query language of the task service. Each function below makes those of one kind of filter, and none
 * if nothing is chosen.
 */
export type Conditions = Record<string, unknown>;

/** The choice that restricts nothing, except in `inNextDays`, where "0" is today. */
export const ALL = '0';

/** For choices that are themselves values of the field. */
export const oneOf =
  (field: string) =>
  (chosen: string[]): Conditions =>
    chosen.length > 0 ? { [field]: { $in: chosen } } : {};

/** For choices that each stand for one or more values of a field. "All" and unknown choices restrict nothing. */
export const oneOfMapped =
  (field: string, values: Record<string, unknown>) =>
  (chosen: string[]): Conditions =>
    oneOf(field)(
      chosen.includes(ALL) ? [] : (chosen.flatMap((choice) => values[choice] ?? []) as string[]),
    );

/**
 * For choices that each stand for some steps of a workflow.
 * @param choices for each step, the choice to which it belongs
 */
export function atSteps(choices: Partial<Record<TaskStep, string>>) {
  const steps: Record<string, string[]> = {};
  for (const [step, choice] of Object.entries(choices)) {
    steps[choice] = [...(steps[choice] ?? []), step];
  }
  return oneOfMapped('internal_status', steps);
}

/** Midnight in UTC, a number of days after this day. */
const dayStart = (day: Date, later = 0) =>
  new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate() + later)).toISOString();

/**
 * From the first picked day to the end of the last one; without an end if only one was picked. The choices are ISO
 * times of days in this phone's calendar.
 */
export const inPeriod =
  (field: string) =>
  ([from, to]: string[]): Conditions => {
    if (!from) return {};
    const last = to ? { $lt: dayStart(new Date(to), 1) } : {};
    return { [field]: { $gte: dayStart(new Date(from)), ...last } };
  };

/** From today until the chosen number of days later, by the store's calendar. */
export const inNextDays =
  (field: string) =>
  ([horizon]: string[]): Conditions => {
    if (!horizon) return {};
    const days = Number.parseInt(horizon, 10);
    // "1" means today alone, as "0" does.
    const daysLater = days > 1 ? days : 0;
    const today = clock.todayDateString();
    const end = new Date(Date.parse(today) + (daysLater + 1) * DAY_MS).toISOString();
    return { [field]: { $gte: `${today}T00:00:00.000Z`, $lt: end } };
  };
