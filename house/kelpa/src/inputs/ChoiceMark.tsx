import { XIcon } from '../icon';
import styles from './ChoiceMark.module.css';

/** The round or square mark of a choice. Screen readers hear whether it is chosen from the control around the mark. */
export function ChoiceMark({ role, chosen }: { role: 'radio' | 'checkbox'; chosen: boolean }) {
  return (
    <span className={`${styles.root} ${styles[role]}`} data-chosen={chosen || undefined}>
      {chosen && role === 'checkbox' && <XIcon name="check-bold" size="xs" />}
    </span>
  );
}
