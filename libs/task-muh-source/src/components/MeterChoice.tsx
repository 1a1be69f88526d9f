import { XOptionRadioButton } from '@team_tovi/kelpa';
import { METER_NAMES, type MeterType } from '../meter-task';
import styles from './MeterChoice.module.css';
import { MeterPicture } from './MeterPicture';

interface MeterChoiceProps {
  value?: MeterType;
  /** If absent, the choice is only shown: both pictures, and the name of the chosen kind. */
  onChange?(type: MeterType): void;
}

const TYPES: MeterType[] = ['digital', 'mechanical'];

export const MeterChoice = ({ value, onChange }: MeterChoiceProps) => (
  <div className={styles.choice}>
    {TYPES.map((type) => (
      <div key={type}>
        {/* The option below says and does the same. */}
        <div className={styles.picture} aria-hidden="true" onClick={() => onChange?.(type)}>
          <MeterPicture type={type} />
        </div>
        {(onChange || type === value) && (
          <XOptionRadioButton
            label={METER_NAMES[type]}
            selected={type === value}
            onChange={() => onChange?.(type)}
          />
        )}
      </div>
    ))}
  </div>
);
