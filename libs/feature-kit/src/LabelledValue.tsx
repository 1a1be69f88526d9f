import { XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './LabelledValue.module.css';

interface LabelledValueProps {
  label: string;
  children: ReactNode;
  bold?: boolean;
  color?: string;
}

/** One line of a card: the label on the left, the value on the right. */
export function LabelledValue({ label, children, bold, color = 'dark' }: LabelledValueProps) {
  return (
    <div className={styles.line}>
      <XText fontSize={11} color="medium" weight={bold ? 'bold' : undefined}>
        {label}
      </XText>
      <XText
        fontSize={11}
        color={color}
        weight={bold ? 'bold' : undefined}
        className={styles.value}
      >
        {children}
      </XText>
    </div>
  );
}
