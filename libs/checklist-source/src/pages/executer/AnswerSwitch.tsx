import { XIcon } from '@team_tovi/kelpa';
import type { CSSProperties } from 'react';
import { ANSWERS } from '../../answers';
import styles from './AnswerSwitch.module.css';

interface Option {
  label: string;
  value: string;
}

interface Props {
  options: Option[];
  value?: string;
  onChange(value: string): void;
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
  const look = value in ANSWERS ? ANSWERS[value as keyof typeof ANSWERS] : undefined;
  return (
    <button
      type="button"
      className={styles.option}
      style={{ '--chosen': look?.color } as CSSProperties}
      aria-pressed={isChosen}
      onClick={onClick}
    >
      {look && <XIcon name={look.icon} size="s" />}
      {label}
    </button>
  );
}
