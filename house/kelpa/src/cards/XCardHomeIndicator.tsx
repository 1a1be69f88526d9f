import { cx, rootProps } from '../root-props';
import type { RootProps } from '../types';
import frame from './card.module.css';
import { formatPercent } from './format-percent';
import styles from './XCardHomeIndicator.module.css';

interface CardHomeIndicatorProps extends RootProps {
  title: string;
  description: string;
  /** From 0 to 100, not always whole. */
  progress: number;
}

/** How much of the day's work is done, at a glance. */
export function XCardHomeIndicator(props: CardHomeIndicatorProps) {
  const { title, description, progress } = props;
  // The radius leaves room for half of the line. With a `pathLength` of 100, the length of the arc is a percentage.
  const ring = { cx: 31, cy: 31, r: 27, pathLength: 100 };
  return (
    <div {...rootProps(props, frame.card, styles.root)}>
      <div
        className={styles.ring}
        role="progressbar"
        aria-label={title}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={progress}
      >
        <svg viewBox="0 0 62 62" aria-hidden="true">
          <circle {...ring} className={styles.track} />
          {progress > 0 && (
            <circle
              {...ring}
              className={styles.arc}
              strokeDasharray={`${Math.min(progress, 100)} 100`}
            />
          )}
        </svg>
        <span>{formatPercent(progress)}</span>
      </div>
      <div className={styles.texts}>
        <div className={frame.title}>{title}</div>
        <div className={cx(frame.detail, styles.description)}>{description}</div>
      </div>
    </div>
  );
}
