import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { ChoiceMark } from './ChoiceMark';
import styles from './ChoiceRow.module.css';

interface ChoiceRowProps extends RootProps {
  role: 'radio' | 'checkbox';
  label: string;
  chosen: boolean;
  onPress(): void;
}

/** One choice of a list, as wide as the list. A plain button, so that the chosen one reports its press too. */
export function ChoiceRow({ role, label, chosen, onPress, ...rest }: ChoiceRowProps) {
  // As an object, since the linter doesn't see that both roles allow `aria-checked`.
  const ariaProps = { role, 'aria-checked': chosen };
  return (
    <button {...rootProps(rest, styles.root)} {...ariaProps} type="button" onClick={onPress}>
      <ChoiceMark role={role} chosen={chosen} />
      <span className={styles.label}>{label}</span>
    </button>
  );
}
