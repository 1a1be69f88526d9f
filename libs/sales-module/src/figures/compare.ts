import type { ISalesRecord } from '../records';
import { comparisons } from './changes';
import { formatValue } from './formats';
import { measureOf } from './measures';

export interface Comparison {
  /** The change as it is shown: "+1.50pp", "-3.10%", "-". */
  percentage: string;
  /** Absent where there is nothing to compare; off also for no change. */
  positiveIndicator?: boolean;
  currentValue: string;
  pastValue: string;
}

/** This year's figure beside last year's, as rows show it. */
export function compareYears({ current }: ISalesRecord, measure: number): Comparison {
  const { currentValue, pastValue } = current.indicators;
  const { change, suffix } = comparisons[measureOf(measure)?.compared ?? 'percent'];
  const { percentageChange, result } = change(pastValue, currentValue);
  const hasChange = percentageChange !== '-';
  return {
    percentage: hasChange ? `${result ? '+' : ''}${percentageChange}${suffix}` : '-',
    positiveIndicator: hasChange ? result : undefined,
    currentValue: formatValue(currentValue, measure),
    pastValue: formatValue(pastValue, measure),
  };
}
