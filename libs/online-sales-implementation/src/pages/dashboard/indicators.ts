import {
  type Change,
  calculatePercentage,
  calculatePercentagePoints,
  isCurrency,
  isThousands,
  type MeasureKey,
  type Measures,
} from '@mobile/sales-module';
import type { Color } from '@team_tovi/kelpa';

interface Indicator {
  /** The measure's label, or a text of its own where that is too long. */
  measure: number;
  title?: string;
  key: MeasureKey;
  format(value: number): string;
  none: string;
  change(before: number, now: number): Change;
  suffix: '%' | 'pp';
}

const counted = { change: calculatePercentage, suffix: '%', none: '-' } as const;
const money = { ...counted, format: isCurrency };

const INDICATORS: Indicator[][] = [
  [
    { measure: 1, key: 'gross', ...money },
    {
      measure: 5,
      key: 'margin',
      format: (value) => `${value.toFixed(2)}%`,
      none: '-%',
      change: calculatePercentagePoints,
      suffix: 'pp',
    },
    { measure: 7, key: 'clients', ...counted, format: isThousands },
  ],
  [
    { measure: 2, title: 'Venda Líq.', key: 'net', ...money },
    { measure: 6, title: 'Massa', key: 'mass', ...money },
    { measure: 8, key: 'average_ticket', ...money },
  ],
];

/** A fall points up and a rise down: readers of these cards know them so. */
function look(change: string): { color: Color; icon?: string } {
  if (change === '-') return { color: 'black' };
  return change.includes('-')
    ? { color: 'red', icon: 'chevron-up-filled' }
    : { color: 'green', icon: 'chevron-down-filled' };
}

/** The six cards of a dashboard, in two columns. */
export const indicatorsOf = (
  labels: Record<number, string>,
  today: Measures = {},
  past: Measures = {},
) =>
  INDICATORS.map((column) =>
    column.map(({ measure, title, key, format, none, change, suffix }) => {
      const text = (value?: number) => (value ? format(value) : none);
      const { percentageChange } = change(past[key] ?? 0, today[key] ?? 0);
      return {
        measure,
        title: title ?? labels[measure],
        referentialIndicative: percentageChange,
        suffixText: suffix,
        ...look(percentageChange),
        currentValue: text(today[key]),
        pastValue: text(past[key]),
      };
    }),
  );
