import { getPercent, getTotal, type Slice, sortByValue } from '../arcs';
import { cx } from '../cx';
import styles from './Legend.module.css';
import type { DonutProps } from './types';

type LegendProps = Pick<DonutProps, 'series' | 'format' | 'clickToHide' | 'loading'> & {
  legend: NonNullable<DonutProps['legend']>;
  hidden: Slice[];
  onToggle(slice: Slice): void;
};

/** The slices with their values and shares. A tap may hide one. */
export function Legend(props: LegendProps) {
  const { series, format, clickToHide, loading, legend, hidden, onToggle } = props;
  const total = getTotal(series.filter((slice) => !hidden.includes(slice)));
  const titles = legend === 'lines' ? undefined : legend;
  return (
    <div className={cx(styles.legend, titles && styles.columns, !clickToHide && styles.untappable)}>
      {titles && series.length > 0 && (
        <div className={cx(styles.row, styles.titles)}>
          <span>{titles.col1}</span>
          <span>{titles.col2}</span>
          <span>{titles.col3}</span>
        </div>
      )}
      {sortByValue(series).map((slice) => {
        const { label, value, color } = slice;
        const isShown = !hidden.includes(slice);
        // A slice's position is its key, since two slices may have one name.
        const key = series.indexOf(slice);
        const cells = loading ? (
          <>
            <span className={styles.bar} />
            <span className={styles.bar} />
            <span className={styles.bar} />
          </>
        ) : (
          <>
            <span className={cx(styles.label, !isShown && styles.hidden)}>
              <i className={styles.dot} style={{ background: isShown ? color : '#d9d9d9' }} />
              {label}
            </span>
            <span>{isShown && format?.(value)}</span>
            <span className={styles.share}>{isShown && `${getPercent(value, total)}%`}</span>
          </>
        );
        return clickToHide ? (
          <button
            key={key}
            type="button"
            className={cx(styles.row, styles.toggle)}
            aria-pressed={isShown}
            onClick={() => onToggle(slice)}
          >
            {cells}
          </button>
        ) : (
          <div key={key} className={styles.row}>
            {cells}
          </div>
        );
      })}
    </div>
  );
}
