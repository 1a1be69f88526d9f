import { type CSSProperties, lazy, Suspense } from 'react';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { countWeeks, type Days, parseDays } from './days';
import { loadWithRetries } from './load-with-retries';
import { useStateResetBy } from './use-state-reset-by';
import styles from './XDatepicker.module.css';

const MonthPicker = lazy(() => loadWithRetries(() => import('./MonthPicker')));

export type DatepickerProps = RootProps & {
  /** Dates or ISO texts: one, or a list. Without it, the calendar keeps the picked days itself. */
  value?: Days;
  isDisabled?(day: Date): boolean;
} & (
    | { type: 'single'; onChange(day: Date): void }
    | { type: 'range'; onChange(days: Date[]): void }
  );

/** A calendar. It tells the screen of every tap, and not only of a finished choice. */
export function XDatepicker(props: DatepickerProps) {
  const { value, isDisabled } = props;
  const keepsOwnDays = value === undefined;
  const [ownDays, setOwnDays] = useStateResetBy<Date[]>(keepsOwnDays, []);
  const days = keepsOwnDays ? ownDays : parseDays(value);
  const pick = (picked: Date[]) => {
    setOwnDays(picked);
    if (props.type === 'range') props.onChange(picked);
    else if (picked[0]) props.onChange(picked[0]);
  };
  const height = { '--weeks': countWeeks(days[0] ?? new Date()) } as CSSProperties;
  return (
    <div {...rootProps(props, styles.root)}>
      <Suspense fallback={<div className={styles.skeleton} style={height} aria-hidden="true" />}>
        <MonthPicker type={props.type} days={days} onPick={pick} isDisabled={isDisabled} />
      </Suspense>
    </div>
  );
}
