import { NumberField } from '@mobile/feature-kit';
import styles from './MinimumField.module.css';

/** The digits stay as they are typed: 007, too. */
const MINIMUM_FORMAT = { maxWholeDigits: 6, maxDecimals: 0, keepsZeros: true };

interface MinimumFieldProps {
  minimum: string;
  onChange(minimum: string): void;
  /** How many whole packs the minimum takes, with their unit. */
  packs: string;
}

/** The field for the new minimum, in whole sale units. */
export const MinimumField = ({ minimum, onChange, packs }: MinimumFieldProps) => (
  <div className={styles.root}>
    <NumberField
      className={styles.field}
      label="Mínimo Novo"
      kind={MINIMUM_FORMAT}
      placeholder="0"
      value={minimum}
      onChange={onChange}
    />
    <span className={styles.packs}>{packs}</span>
  </div>
);
