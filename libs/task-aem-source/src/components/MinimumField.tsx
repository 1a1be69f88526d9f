import { NumberField } from '@mobile/feature-kit';
import styles from './MinimumField.module.css';

const MINIMUM = { whole: 6, decimals: 0, keepsZeros: true };

interface MinimumFieldProps {
  minimum: string;
  onChange(minimum: string): void;
  /** The whole packs that it takes, and what they are called. */
  packs: string;
}

/** The new minimum, in whole sale units. */
export const MinimumField = ({ minimum, onChange, packs }: MinimumFieldProps) => (
  <div className={styles.root}>
    <NumberField
      className={styles.field}
      label="Mínimo Novo"
      kind={MINIMUM}
      placeholder="0"
      value={minimum}
      onChange={onChange}
    />
    <span className={styles.packs}>{packs}</span>
  </div>
);
