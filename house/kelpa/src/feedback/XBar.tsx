import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XBar.module.css';

export interface BarProps extends RootProps {
  /** Percent; more than 100 is drawn as full. */
  progress: number;
  color?: 'success' | 'error';
}

export function XBar(props: BarProps) {
  const { progress, color = 'success' } = props;
  const drawn = Math.min(100, Math.max(0, progress || 0));
  return (
    <div
      {...rootProps(props, styles.root)}
      role="progressbar"
      aria-label="Progresso"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={progress}
      data-tone={color}
    >
      <div className={styles.fill} style={{ width: `${drawn}%` }} />
    </div>
  );
}
