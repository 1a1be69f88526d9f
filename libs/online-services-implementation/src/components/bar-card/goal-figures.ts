import { formatDecimal, isCurrency } from '@mobile/sales-module';

const SHORT_NAMES: Partial<Record<string, string>> = { 'Venda Líq.': 'Venda Líquida' };

export const titleByFilter = (seeBy = '') => SHORT_NAMES[seeBy] ?? seeBy;

export type Unit = 'R$' | '%' | '';

/** What a measure is counted in; customers stand for themselves. */
export function unitOf(measure: string): Unit {
  const name = measure.replace(' ', '').toLowerCase();
  if (name === 'margem') return '%';
  return name === 'clientes' ? '' : 'R$';
}

const twoDecimals = (value: number) => value.toFixed(2);

export const writeIn: Record<Unit, (value: number) => string> = {
  R$: isCurrency,
  '%': (value) => `${twoDecimals(value)}%`,
  '': (value) => formatDecimal(Math.round(value)),
};

export function writeGoal(measure: string, goal = 0): string {
  if (measure === 'Clientes') return formatDecimal(goal);
  return measure === 'Margem' ? `${twoDecimals(goal)}%` : isCurrency(goal);
}

const calculatePercentageDifference = (projection: number, target: number) =>
  twoDecimals(((projection - target) / target) * 100);

const calculatePercentagePoints = (projection: number, target: number) =>
  twoDecimals(projection - target);

/** How far the day will end from its goal; margins differ in points. Nothing without either of them. */
export function distanceToGoal(measure: string, goal?: number, projection?: number) {
  if (!goal || projection === undefined) return undefined;
  return {
    text:
      measure === 'Margem'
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
