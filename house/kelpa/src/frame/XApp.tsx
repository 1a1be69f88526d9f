import type { ReactNode } from 'react';
import { rootProps } from '../root';
import type { RootProps } from '../types';
import styles from './XApp.module.css';

export interface AppProps extends RootProps {
  children?: ReactNode;
}

/** The frame around all pages. */
export function XApp(props: AppProps) {
  return <div {...rootProps(props, styles.root)}>{props.children}</div>;
}
