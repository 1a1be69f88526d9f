import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XDivider.module.css';

export function XDivider(props: RootProps) {
  return <hr {...rootProps(props, styles.root)} />;
}
