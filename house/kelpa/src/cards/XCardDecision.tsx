import { type ReactNode, useState } from 'react';
import { XIcon } from '../icon';
import { cx, rootProps } from '../root-props';
import type { RootProps } from '../types';
import frame from './card.module.css';
import styles from './XCardDecision.module.css';

interface CardDecisionProps extends RootProps {
  label: string;
  onAffirmative(): void;
  onNegative(): void;
  /** The answer as the screen keeps it: true for yes, null while there is none. */
  answer?: boolean | null;
  /** What the answer leads to, below it. */
  children?: ReactNode;
}

const ANSWERS = {
  no: { text: 'Não', icon: 'close-outline' },
  yes: { text: 'Sim', icon: 'check-outline' },
};

type Answer = keyof typeof ANSWERS;

/**
 * A question answered with yes or no. Every tap is reported to the screen. If the screen gives no `answer`, the card
 * keeps the mark itself, and a second tap clears it.
 */
export function XCardDecision(props: CardDecisionProps) {
  const { answer: given } = props;
  const [marked, setMarked] = useState<Answer>();
  const chosen = given === undefined ? marked : given === null ? undefined : given ? 'yes' : 'no';
  const press = (pressed: Answer) => {
    setMarked(pressed === chosen ? undefined : pressed);
    if (pressed === 'yes') props.onAffirmative();
    else props.onNegative();
  };
  return (
    <fieldset {...rootProps(props, frame.card, styles.root)} aria-label={props.label}>
      <span className={cx(frame.title, styles.label)}>{props.label}</span>
      {(Object.keys(ANSWERS) as Answer[]).map((key) => (
        <button
          key={key}
          type="button"
          className={styles.answer}
          data-answer={key}
          aria-pressed={key === chosen}
          onClick={() => press(key)}
        >
          <XIcon name={ANSWERS[key].icon} size="s" />
          {ANSWERS[key].text}
        </button>
      ))}
      {props.children && <div className={styles.belowAnswers}>{props.children}</div>}
    </fieldset>
  );
}
