import type { TaskStep } from '@mobile/ondra-br-common-components';
import { clock, DAY } from '@mobile/platform';

/** What the task service is asked for, in its own query language; nothing for what is no choice. */
export type Conditions = Record<string, unknown>;

/** The choice that restricts nothing. */
export const ALL = '0';

export const oneOf =
  (field: string) =>
  (chosen: string[]): Conditions =>
    chosen.length > 0 ? { [field]: { $in: chosen } } : {};

/** Each choice stands for some values of a field; "all" and an unknown one for none. */
export const among =
  (field: string, values: Record<string, unknown>) =>
  (chosen: string[]): Conditions =>
    oneOf(field)(
      chosen.includes(ALL) ? [] : (chosen.flatMap((it) => values[it] ?? []) as string[]),
    );

/** The steps of a workflow by the choice that stands for them. */
export function atSteps(choices: Partial<Record<TaskStep, string>>) {
  const steps: Record<string, string[]> = {};
  for (const [step, choice] of Object.entries(choices)) {
    steps[choice] = [...(steps[choice] ?? []), step];
  }
  return among('internal_status', steps);
}

/** The start of a day, so many days later. */
const dayStart = (day: Date, later = 0) =>
  new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate() + later)).toISOString();

/** The days that the user has picked, whole. */
export const within =
  (field: string) =>
  ([from, to]: string[]): Conditions => {
    if (!from) return {};
    const last = to ? { $lt: dayStart(new Date(to), 1) } : {};
    return { [field]: { $gte: dayStart(new Date(from)), ...last } };
  };

/** From today to so many days on, by the store's calendar. */
export const upTo =
  (field: string) =>
  ([horizon]: string[]): Conditions => {
    if (!horizon) return {};
    const days = Number.parseInt(horizon, 10);
    const today = clock.todayDateString();
    const after = new Date(Date.parse(today) + (1 + (days > 1 ? days : 0)) * DAY).toISOString();
    return { [field]: { $gte: `${today}T00:00:00.000Z`, $lt: after } };
  };
