import dayjs from 'dayjs';
import 'dayjs/locale/pt-br';

/**
 * "12 (16 mar · 22 mar)". Week 1 of the reports begins on the Sunday on or before 1 January, but a week's sales run
 * from the Monday after its first day to the next Sunday.
 */
export function weekLabel(year: number, week: number): string {
  const sunday = dayjs(new Date(year, 0, 1))
    .day(0)
    .add(week - 1, 'week')
    .locale('pt-br');
  return `${week} (${sunday.add(1, 'day').format('DD MMM')} · ${sunday.add(7, 'day').format('DD MMM')})`;
}
