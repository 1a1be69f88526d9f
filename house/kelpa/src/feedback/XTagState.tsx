import { rootProps } from '../root-props';
import type { RootProps, TagState } from '../types';
import styles from './XTag.module.css';

export interface TagStateProps extends RootProps {
  text: string;
  state: TagState;
  type?: 'solid';
  size?: 's';
}

export function XTagState(props: TagStateProps) {
  return (
    <span
      {...rootProps(props, styles.root)}
      data-state={props.state}
      data-type={props.type}
      data-size={props.size}
    >
      <span className={styles.text}>{props.text}</span>
    </span>
  );
}
