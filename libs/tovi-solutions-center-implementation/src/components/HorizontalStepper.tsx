import { getPositionInList, STATUS_ORDER, translateStatus } from '../tickets/statuses';
import styles from './HorizontalStepper.module.css';

/** How far a ticket has come. The line out of the last step that is done leads on to the next. */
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
