import { DayPicker } from 'react-day-picker';
import { ptBR } from 'react-day-picker/locale/pt-BR';
import { XIcon } from '../icon';
import { pickInRange, startOfDay } from './days';
import styles from './MonthPicker.module.css';

export interface MonthPickerProps {
  type: 'single' | 'range';
  days: Date[];
  onPick(days: Date[]): void;
  isDisabled?(day: Date): boolean;
}

const monthName = new Intl.DateTimeFormat('pt-BR', { month: 'long', year: 'numeric' });
const weekdayName = new Intl.DateTimeFormat('pt-BR', { weekday: 'short' });

const shared = {
  locale: ptBR,
  classNames: {
    root: styles.root,
    months: styles.months,
    month_caption: styles.caption,
    nav: styles.nav,
    button_previous: styles.turn,
    button_next: styles.turn,
    month_grid: styles.grid,
    weekday: styles.weekday,
    day: styles.day,
    day_button: styles.button,
    today: styles.today,
    disabled: styles.disabled,
    selected: styles.selected,
    range_start: styles.first,
    range_middle: styles.between,
    range_end: styles.last,
  },
  formatters: {
    formatCaption: (month: Date) => monthName.format(month).replace(/^./, (m) => m.toUpperCase()),
    formatWeekdayName: (day: Date) => weekdayName.format(day).replace('.', ''),
  },
  components: {
    Chevron: ({ orientation }: { orientation?: string }) => (
      <XIcon name={`chevron-${orientation === 'left' ? 'left' : 'right'}-outline`} size="s" />
    ),
  },
};

/** A month to tap days in. Loaded when a calendar is first drawn. */
export default function MonthPicker({ type, days, onPick, isDisabled }: MonthPickerProps) {
  const [first, last] = days;
  const calendar = { ...shared, defaultMonth: first, disabled: isDisabled };
  if (type === 'single') {
    const pick = (_: unknown, day: Date) => onPick([startOfDay(day)]);
    return <DayPicker {...calendar} mode="single" selected={first} onSelect={pick} />;
  }
  // The library would stretch a full range; here the third tap begins a new one.
  const pick = (_: unknown, day: Date) => onPick(pickInRange(days, startOfDay(day)));
  return (
    <DayPicker
      {...calendar}
      mode="range"
      selected={{ from: first, to: last ?? first }}
      onSelect={pick}
    />
  );
}
