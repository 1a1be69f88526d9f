import { XIcon } from '@team_tovi/kelpa';
import { ANSWERS } from '../answers';
import type { Answer } from '../daily';
import styles from './AnswerMark.module.css';

interface Props {
  answer: Answer;
  /** In place of the answer's own. */
  label?: string;
}

/** The answer as a coloured circle. */
export const AnswerMark = ({ answer, label = ANSWERS[answer].label }: Props) => (
  <span
    className={styles.root}
    style={{ background: ANSWERS[answer].color }}
    role="img"
    aria-label={label}
  >
    <XIcon name={ANSWERS[answer].icon} size="xs" />
  </span>
);
