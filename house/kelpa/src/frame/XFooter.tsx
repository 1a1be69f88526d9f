import type { ReactNode } from 'react';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { Docked } from './Docked';
import styles from './XFooter.module.css';

export interface FooterProps extends RootProps {
  background?: 'gradient' | 'transparent';
  align?: 'end';
  children?: ReactNode;
}

/** Stays at the page's lower edge; what the page shows ends above it. */
export function XFooter(props: FooterProps) {
  return (
    <Docked>
      <footer
        {...rootProps(props, styles.root)}
        data-background={props.background}
        data-align={props.align}
      >
        {props.children}
      </footer>
    </Docked>
  );
}
