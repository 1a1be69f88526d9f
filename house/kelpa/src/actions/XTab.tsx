import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XTab.module.css';

export interface TabProps extends RootProps {
  label: string;
  /** The only look that there is. */
  type?: 'outline';
  size?: 'l';
  selected: boolean;
  onSelect(): void;
}

/** One chip of a row of choices. */
export function XTab(props: TabProps) {
  return (
    <button
      {...rootProps(props, styles.root)}
      type="button"
      role="tab"
      aria-selected={props.selected}
      data-size={props.size}
      onClick={() => props.onSelect()}
    >
      {props.label}
    </button>
  );
}
