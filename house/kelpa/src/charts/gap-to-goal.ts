import { createFormatter, type Formatting } from './number-formats';

/**
 * How far the projection is from its goal: in percent, or in points where both are percentages. Nothing without a goal.
 */
export function gapToGoal(projection: number, goal: number, kind: Formatting, locale: string) {
  if (!goal) return undefined;
  const isShare = kind === 'percentage';
  const gap = isShare ? projection - goal : ((projection - goal) / goal) * 100;
  const text = createFormatter('percentage', locale)(gap);
  return { text: isShare ? text.replace('%', 'pp') : text, isAbove: projection > goal };
}
