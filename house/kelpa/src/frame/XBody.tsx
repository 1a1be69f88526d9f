import type { ReactNode } from 'react';
import { rootProps } from '../root';
import type { RootProps } from '../types';
import styles from './XBody.module.css';

export interface BodyProps extends RootProps {
  /** Fills the height that is left, for what stands in its middle. */
  isFull?: boolean;
  skeleton?: boolean;
  children?: ReactNode;
}

export function XBody(props: BodyProps) {
  return (
    <main {...rootProps(props, styles.root)} data-full={props.isFull || undefined}>
      {props.children}
    </main>
  );
}
