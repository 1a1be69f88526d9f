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
        label={option.label}
        isChosen={option.label === value}
        onClick={() => onChange(option.value)}
      />
    ))}
  </div>
);

interface OptionButtonProps {
  label: string;
  isChosen: boolean;
  onClick(): void;
}

function OptionButton({ label, isChosen, onClick }: OptionButtonProps) {
  const look = label in ANSWERS ? ANSWERS[label as keyof typeof ANSWERS] : undefined;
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
