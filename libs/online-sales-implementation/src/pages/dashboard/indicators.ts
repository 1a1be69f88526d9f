import {
  changeTypes,
  formatMoney,
  formatNumber,
  formatPercent,
  type Measures,
  measures,
} from '@mobile/sales-module';
import type { Color } from '@team_tovi/kelpa';

const FORMATTERS = { money: formatMoney, count: formatNumber, percent: formatPercent } as const;

/** The arrows are upside down on purpose, a fall points up: users know these cards that way. */
function colorAndIcon(change: string): { color: Color; icon?: string } {
  if (change === '-') return { color: 'black' };
  return change.includes('-')
    ? { color: 'red', icon: 'chevron-up-filled' }
    : { color: 'green', icon: 'chevron-down-filled' };
}

/** The two columns of a dashboard's cards. */
export const indicatorsOf = (today: Measures = {}, past: Measures = {}) =>
  [0, 1].map((column) =>
    measures
      .filter(({ card }) => card?.column === column)
      .map(({ code, key, label, unit, changeType, card }) => {
        const none = unit === 'percent' ? '-%' : '-';
        // A figure of 0 stands for one that the service didn't send.
        const text = (value?: number) => (value ? FORMATTERS[unit](value) : none);
        const { change, suffix } = changeTypes[changeType];
        const { percentageChange } = change(past[key] ?? 0, today[key] ?? 0);
        return {
          measure: code,
          title: card?.title ?? label,
          referentialIndicative: percentageChange,
          suffixText: suffix,
          ...colorAndIcon(percentageChange),
          currentValue: text(today[key]),
          pastValue: text(past[key]),
        };
      }),
  );
