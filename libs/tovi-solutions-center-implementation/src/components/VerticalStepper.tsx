import { XIcon } from '@team_tovi/kelpa';
import type { ITimelineStep } from '../tickets/timeline';
import styles from './VerticalStepper.module.css';

const ICONS = { success: 'check-outline', error: 'x-outline', none: 'info-bold' };

/** The history of a ticket. */
export const VerticalStepper = ({ steppers }: { steppers: ITimelineStep[] }) => (
  <ol className={styles.steps}>
    {steppers.map(({ title, subtitle, status, comment }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: events have no id, and a new list is rendered as a whole
      <li key={index} className={styles.step} data-status={status}>
        <span className={styles.mark}>
          <XIcon name={ICONS[status]} size="xs" />
        </span>
        <div>
          <div className={styles.title}>{title}</div>
          <div className={styles.time}>{subtitle}</div>
          {comment.map((lines, block) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: paragraphs have no id either
            <p key={block} className={styles.comment}>
              {lines.join('\n')}
            </p>
          ))}
        </div>
      </li>
    ))}
  </ol>
);
