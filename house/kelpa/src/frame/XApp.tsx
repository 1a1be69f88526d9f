import { type ReactNode, useEffect } from 'react';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { keepFieldAboveKeyboard } from './keyboard';
import styles from './XApp.module.css';

export interface AppProps extends RootProps {
  children?: ReactNode;
}

/** The frame around all pages. */
export function XApp(props: AppProps) {
  // Here, and not with the first page: measuring the window then would hold that page up.
  useEffect(keepFieldAboveKeyboard, []);
  return <div {...rootProps(props, styles.root)}>{props.children}</div>;
}
