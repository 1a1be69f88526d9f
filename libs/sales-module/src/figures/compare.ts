import { FilterParam, type ISalesRecord } from '../records';
import { calculatePercentage, calculatePercentagePoints } from './changes';
import { formatValue } from './formats';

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
  const isMargin = measure === FilterParam.Margem;
  const calculate = isMargin ? calculatePercentagePoints : calculatePercentage;
  const { percentageChange, result } = calculate(pastValue, currentValue);
  const hasChange = percentageChange !== '-';
  const unit = isMargin ? 'pp' : '%';
  return {
    percentage: hasChange ? `${result ? '+' : ''}${percentageChange}${unit}` : '-',
    positiveIndicator: hasChange ? result : undefined,
    currentValue: formatValue(currentValue, measure),
    pastValue: formatValue(pastValue, measure),
  };
}
