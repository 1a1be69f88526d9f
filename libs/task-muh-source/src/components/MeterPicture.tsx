import type { MeterType } from '../meter-task';
import styles from './MeterPicture.module.css';

interface MeterPictureProps {
  type: MeterType;
  /** In px. */
  size?: number;
}

/** A water meter from above: numbers on a display, or a dial with its hand. */
export const MeterPicture = ({ type, size = 96 }: MeterPictureProps) => (
  <svg className={styles.meter} viewBox="0 0 96 96" width={size} height={size} aria-hidden="true">
    <path className={styles.pipe} d="M2 40h92v16H2z" />
    <circle className={styles.case} cx="48" cy="48" r="36" />
    <circle className={styles.face} cx="48" cy="48" r="29" />
    {type === 'digital' ? (
      <>
        <rect className={styles.display} x="26" y="37" width="44" height="20" rx="3" />
        <text className={styles.digits} x="48" y="52">
          01842
        </text>
      </>
    ) : (
      <>
        <path
          className={styles.marks}
          d="M48 23v6M48 67v6M23 48h6M67 48h6M30 30l4 4M62 62l4 4M66 30l-4 4M34 62l-4 4"
        />
        <path className={styles.hand} d="M48 48 61 35" />
        <circle className={styles.hub} cx="48" cy="48" r="4" />
      </>
    )}
  </svg>
);
