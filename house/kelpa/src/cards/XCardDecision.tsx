import { useState } from 'react';
import { XIcon } from '../icon';
import { rootProps } from '../root';
import type { RootProps } from '../types';
import frame from './card.module.css';
import styles from './XCardDecision.module.css';

interface CardDecisionProps extends RootProps {
  label: string;
  onAffirmative(): void;
  onNegative(): void;
}

const ANSWERS = {
  no: { text: 'Não', icon: 'close-outline' },
  yes: { text: 'Sim', icon: 'check-outline' },
};

type Answer = keyof typeof ANSWERS;

/**
 * A question answered with yes or no. The screen hears of every tap but never tells the answer
 * back, so the card marks it itself and a second tap clears the mark.
 */
export function XCardDecision(props: CardDecisionProps) {
  const [chosen, setChosen] = useState<Answer>();
  const answer = (pressed: Answer) => {
    setChosen(pressed === chosen ? undefined : pressed);
    if (pressed === 'yes') props.onAffirmative();
    else props.onNegative();
  };
  return (
    <fieldset {...rootProps(props, frame.card, styles.root)}>
      <legend className={frame.title}>{props.label}</legend>
      {(Object.keys(ANSWERS) as Answer[]).map((key) => (
        <button
          key={key}
          type="button"
          className={styles.answer}
          data-answer={key}
          aria-pressed={key === chosen}
          onClick={() => answer(key)}
        >
          <XIcon name={ANSWERS[key].icon} size="s" />
          {ANSWERS[key].text}
        </button>
      ))}
    </fieldset>
  );
}
