import { XButtonIcon, XText } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import styles from './YearDatePicker.module.css';
import { currentYear } from './year-chart';

const YEARS_PER_PAGE = 12;
/** Before the current one on the first page, which also has the next. */
const YEARS_BEFORE = 10;

/** Chooses a year, from pages of twelve. `yearSelected` is also called at the start, with the current year. */
export function YearDatePicker({ yearSelected }: { yearSelected(year: number): void }) {
  const [start, setStart] = useState(() => currentYear() - YEARS_BEFORE);
  const [selectedYear, setSelectedYear] = useState(currentYear);
  useEffect(() => yearSelected(selectedYear), [yearSelected, selectedYear]);
  const years = Array.from({ length: YEARS_PER_PAGE }, (_, index) => start + index);
  return (
    <div className={styles.root}>
      <div className={styles.head}>
        <XButtonIcon
          icon="chevron-left-outline"
          label="Anos anteriores"
          onClick={() => setStart(start - YEARS_PER_PAGE)}
        />
        <XText weight="bold">
          {start} - {start + YEARS_PER_PAGE - 1}
        </XText>
        <XButtonIcon
          icon="chevron-right-outline"
          label="Anos seguintes"
          onClick={() => setStart(start + YEARS_PER_PAGE)}
        />
      </div>
      <div className={styles.years}>
        {years.map((year) => (
          <button
            key={year}
            type="button"
            className={year === selectedYear ? styles.selected : styles.default}
            aria-pressed={year === selectedYear}
            onClick={() => setSelectedYear(year)}
          >
            {year}
          </button>
        ))}
      </div>
    </div>
  );
}
