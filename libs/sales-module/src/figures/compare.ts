import type { ISalesRecord } from '../records';
import { changeTypes } from './changes';
import { formatValue } from './format-values';
import { measureByCode } from './measures';

export interface Comparison {
  /** The change as it is shown: "+1.50pp", "-3.10%", "-". */
  percentage: string;
  /** Whether the figure has risen. Absent where there is nothing to compare with. */
  positiveIndicator?: boolean;
  currentValue: string;
  pastValue: string;
}

/** Both years' figures of the chosen measure (`current`), as lists show them. */
export function compareYears({ current }: ISalesRecord, measure: number): Comparison {
  const { currentValue, pastValue } = current.indicators;
  const { change, suffix } = changeTypes[measureByCode(measure)?.changeType ?? 'percent'];
  const { percentageChange, result: hasRisen } = change(pastValue, currentValue);
  const hasChange = percentageChange !== '-';
  return {
    percentage: hasChange ? `${hasRisen ? '+' : ''}${percentageChange}${suffix}` : '-',
    positiveIndicator: hasChange ? hasRisen : undefined,
    currentValue: formatValue(currentValue, measure),
    pastValue: formatValue(pastValue, measure),
  };
}
