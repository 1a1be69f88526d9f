import { formatDecimal, formatMoney, measureByLabel } from '@mobile/sales-module';

/** The whole name of a measure, whose card may have a shorter one. */
export const titleByFilter = (seeBy = '') => measureByLabel(seeBy)?.label ?? seeBy;

const UNITS = { money: 'R$', percent: '%', count: '' } as const;
export type Unit = (typeof UNITS)[keyof typeof UNITS];

/** What stands beside a measure's figures; counts stand for themselves. */
export const unitOf = (measure: string): Unit => UNITS[measureByLabel(measure)?.unit ?? 'money'];

const twoDecimals = (value: number) => value.toFixed(2);

export const formatByUnit: Record<Unit, (value: number) => string> = {
  R$: formatMoney,
  '%': (value) => `${twoDecimals(value)}%`,
  '': (value) => formatDecimal(Math.round(value)),
};

const GOAL_FORMATTERS: Record<Unit, (goal: number) => string> = {
  ...formatByUnit,
  '': formatDecimal, // cuts the decimals off
};

/** A counted goal, such as 12.7 clients, reads 12. The bars round it. */
export const formatGoal = (measure: string, goal = 0): string =>
  GOAL_FORMATTERS[unitOf(measure)](goal);

const calculatePercentageDifference = (projection: number, target: number) =>
  twoDecimals(((projection - target) / target) * 100);

const calculatePercentagePoints = (projection: number, target: number) =>
  twoDecimals(projection - target);

/** How far from its goal the day will end: margins in points, everything else in percent. */
export function distanceToGoal(measure: string, goal?: number, projection?: number) {
  if (!goal || projection === undefined) return undefined;
  return {
    text:
      measureByLabel(measure)?.changeType === 'points'
        ? `${calculatePercentagePoints(projection, goal)}pp`
        : `${calculatePercentageDifference(projection, goal)}%`,
    isAbove: projection > goal,
  };
}

/** The distance in percent; "0%" without a goal or a projection. */
const getProjectionLabel = (goal?: number, projection?: number): string =>
  goal && projection ? `${calculatePercentageDifference(projection, goal)}%` : '0%';

/** For the third bar's colour: whether the projection is above the goal, by at least as much as two decimals show. */
export const isAboveGoal = (goal?: number, projection?: number) =>
  Number.parseFloat(getProjectionLabel(goal, projection)) > 0;
