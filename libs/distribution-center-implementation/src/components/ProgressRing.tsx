import styles from './ProgressRing.module.css';

interface ProgressRingProps {
  /** Percent. */
  progress?: number;
  /** Pixels. */
  size?: number;
  middleText?: string;
}

const STROKE = 5;

export function ProgressRing({ progress = 0, size = 40, middleText }: ProgressRingProps) {
  // With `pathLength` the circle counts as 100 long: percents can be drawn as they are.
  const circle = { cx: size / 2, cy: size / 2, r: (size - STROKE) / 2, pathLength: 100 };
  return (
    <div className={styles.root} style={{ width: size, height: size }}>
      <svg viewBox={`0 0 ${size} ${size}`} aria-hidden="true" strokeWidth={STROKE}>
        <circle {...circle} className={styles.track} />
        {progress > 0 && (
          <circle
            {...circle}
            className={styles.arc}
            strokeDasharray={`${Math.min(progress, 100)} 100`}
          />
        )}
      </svg>
      {middleText && <span>{middleText}</span>}
    </div>
  );
}
