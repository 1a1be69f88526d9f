import type { MouseEvent } from 'react';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { ChoiceMark } from './ChoiceMark';
import { useStateResetBy } from './use-state-reset-by';
import styles from './XCheckbox.module.css';

interface CheckboxProps extends RootProps {
  /** Without it the checkbox keeps its own mark. */
  checked?: boolean;
  /** Without it this is a mere mark, and the tap belongs to the card around it. */
  onChange?(checked: boolean): void;
  /** What a tap does, for those who can't see it. */
  label?: string;
}

/** A mark to select something with, mostly in a row or card that a tap selects as well. */
export function XCheckbox({ checked, onChange, label = 'Selecionar', ...rest }: CheckboxProps) {
  // Forgotten as soon as the caller gives a mark.
  const [uncontrolledMark, setUncontrolledMark] = useStateResetBy(checked === undefined, false);
  const chosen = checked ?? uncontrolledMark;
  const props = {
    ...rootProps(rest, styles.root),
    role: 'checkbox',
    'aria-checked': chosen,
    'aria-label': label,
    children: <ChoiceMark role="checkbox" chosen={chosen} />,
  };
  if (!onChange) return <span {...props} />;

  const press = (event: MouseEvent) => {
    event.stopPropagation();
    setUncontrolledMark(!chosen);
    onChange(!chosen);
  };
  return <button {...props} type="button" onClick={press} />;
}
