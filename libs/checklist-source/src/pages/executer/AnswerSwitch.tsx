import { XIcon } from '@team_tovi/kelpa';
import type { CSSProperties } from 'react';
import { ANSWERS } from '../../answers';
import type { Answer } from '../../daily';
import styles from './AnswerSwitch.module.css';

interface Option {
  label: string;
  value: Answer;
}

interface Props {
  options: Option[];
  value?: Answer;
  onChange(value: Answer): void;
}

/** One answer of a few, in its colour once it is chosen. */
export const AnswerSwitch = ({ options, value, onChange }: Props) => (
  <div className={styles.root}>
    {options.map((option) => (
      <OptionButton
        key={option.value}
        {...option}
        isChosen={option.value === value}
        onClick={() => onChange(option.value)}
      />
    ))}
  </div>
);

interface OptionButtonProps extends Option {
  isChosen: boolean;
  onClick(): void;
}

function OptionButton({ label, value, isChosen, onClick }: OptionButtonProps) {
  const { color, icon } = ANSWERS[value];
  return (
    <button
      type="button"
      className={styles.option}
      style={{ '--chosen': color } as CSSProperties}
      aria-pressed={isChosen}
      onClick={onClick}
    >
      <XIcon name={icon} size="s" />
      {label}
    </button>
  );
}
