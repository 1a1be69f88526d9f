import { formatDecimal, isCurrency, measureCalled } from '@mobile/sales-module';

export const titleByFilter = (seeBy = '') => measureCalled(seeBy)?.label[1] ?? seeBy;

const UNITS = { money: 'R$', percent: '%', count: '' } as const;
export type Unit = (typeof UNITS)[keyof typeof UNITS];

/** What stands beside a measure's figures; counts stand for themselves. */
export const unitOf = (measure: string): Unit => UNITS[measureCalled(measure)?.unit ?? 'money'];

const twoDecimals = (value: number) => value.toFixed(2);

export const writeIn: Record<Unit, (value: number) => string> = {
  R$: isCurrency,
  '%': (value) => `${twoDecimals(value)}%`,
  '': (value) => formatDecimal(Math.round(value)),
};

const GOALS: Record<Unit, (goal: number) => string> = { ...writeIn, '': formatDecimal };

/** A goal that is counted is cut, where bars are rounded. */
export const writeGoal = (measure: string, goal = 0): string => GOALS[unitOf(measure)](goal);

const calculatePercentageDifference = (projection: number, target: number) =>
  twoDecimals(((projection - target) / target) * 100);

const calculatePercentagePoints = (projection: number, target: number) =>
  twoDecimals(projection - target);

/** How far the day will end from its goal; margins differ in points. Nothing without either of them. */
export function distanceToGoal(measure: string, goal?: number, projection?: number) {
  if (!goal || projection === undefined) return undefined;
  return {
    text:
      measureCalled(measure)?.compared === 'points'
        ? `${calculatePercentagePoints(projection, goal)}pp`
        : `${calculatePercentageDifference(projection, goal)}%`,
    isAbove: projection > goal,
  };
}

/** The change that the projection brings to the goal, and on which side of it that is. */
export function getProjectionLabel(goal?: number, projection?: number): [string, string] {
  if (!goal || !projection) return ['0%', ''];
  const difference = projection - goal;
  const change = (difference / goal) * 100;
  return [
    `${change > 0 ? '+' : ''}${twoDecimals(change)}%`,
    difference < 0 ? 'abaixo da meta' : 'acima da meta',
  ];
}

/** Above the goal by as much as two decimals can tell. */
export const isAboveGoal = (goal?: number, projection?: number) =>
  Number.parseFloat(getProjectionLabel(goal, projection)[0]) > 0;
