import { getPositionInList, STATUS_ORDER, translateStatus } from '../tickets/statuses';
import styles from './HorizontalStepper.module.css';

/** The four statuses in a line, marked as done up to the ticket's own. */
export function HorizontalStepper({ status }: { status: string }) {
  const position = getPositionInList(status, STATUS_ORDER);
  return (
    <ol className={styles.steps}>
      {STATUS_ORDER.map((step, index) => (
        <li
          key={step}
          className={styles.step}
          data-done={index <= position || undefined}
          aria-current={index === position ? 'step' : undefined}
        >
          <span className={styles.badge}>{index + 1}</span>
          {translateStatus(step)}
        </li>
      ))}
    </ol>
  );
}
