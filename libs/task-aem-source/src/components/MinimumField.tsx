import { XTextField } from '@team_tovi/kelpa';
import styles from './MinimumField.module.css';

const MOST_DIGITS = 6;

interface MinimumFieldProps {
  minimum: string;
  onChange(minimum: string): void;
  /** The whole packs that it takes, and what they are called. */
  packs: string;
}

/** The new minimum, in whole sale units. */
export const MinimumField = ({ minimum, onChange, packs }: MinimumFieldProps) => (
  <div className={styles.root}>
    <XTextField
      className={styles.field}
      label="Mínimo Novo"
      inputMode="numeric"
      pattern="[0-9]*"
      maxNumber={999999}
      placeholder="0"
      value={minimum}
      onChange={({ target }) => {
        const digits = target.value.replace(/\D/g, '');
        if (digits.length <= MOST_DIGITS) onChange(digits);
      }}
    />
    <span className={styles.packs}>{packs}</span>
  </div>
);
