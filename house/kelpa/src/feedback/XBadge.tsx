import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XBadge.module.css';

export interface BadgeProps extends RootProps {
  count: number | string;
  size?: 's';
}

export function XBadge(props: BadgeProps) {
  return (
    <span {...rootProps(props, styles.root)} data-size={props.size}>
      {props.count}
    </span>
  );
}
