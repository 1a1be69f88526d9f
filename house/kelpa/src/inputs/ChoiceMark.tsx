import { XIcon } from '../icon';
import styles from './ChoiceMark.module.css';

/** The round or square mark of a choice. It only shows: the control around it says the state. */
export function ChoiceMark({ role, chosen }: { role: 'radio' | 'checkbox'; chosen: boolean }) {
  return (
    <span className={`${styles.root} ${styles[role]}`} data-chosen={chosen || undefined}>
      {chosen && role === 'checkbox' && <XIcon name="check-bold" size="xs" />}
    </span>
  );
}
