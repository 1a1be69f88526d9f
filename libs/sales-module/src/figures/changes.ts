export interface Change {
  /** Two decimals, or "-" where there is nothing to compare with. */
  percentageChange: string;
  /** Whether the value went up. */
  result: boolean;
}

/** Also for a figure of 0, which stands for one that the service didn't send. */
const NONE: Change = { percentageChange: '-', result: false };

function change(difference: number, value: number): Change {
  return {
    percentageChange: Number.isFinite(value) ? value.toFixed(2) : '-',
    result: difference > 0,
  };
}

export function calculatePercentage(previousValue?: number, currentValue?: number): Change {
  if (!previousValue || !currentValue) return NONE;
  const difference = currentValue - previousValue;
  return change(difference, (difference / Math.abs(previousValue)) * 100);
}

/** The change of a figure that is a percentage itself, such as a margin: from 10% to 11.5% it is "1.50". */
export function calculatePercentagePoints(previousValue?: number, currentValue?: number): Change {
  if (!previousValue || !currentValue) return NONE;
  return change(currentValue - previousValue, currentValue - previousValue);
}

/** How measures are compared, and what stands after the change. */
export const changeTypes = {
  percent: { change: calculatePercentage, suffix: '%' },
  points: { change: calculatePercentagePoints, suffix: 'pp' },
} as const;
