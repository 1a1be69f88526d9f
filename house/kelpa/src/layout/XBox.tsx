import type { ReactNode } from 'react';
import { InsideTap } from '../inside-tap';
import { rootProps } from '../root';
import { type TapHandler, tapProps } from '../tap';
import type { RootProps, Step } from '../types';
import styles from './XBox.module.css';

type Align = 'start' | 'center' | 'end' | 'between';

export interface BoxProps extends RootProps {
  orientation?: 'vertical' | 'horizontal';
  gap?: Step;
  horizontalAlign?: Align;
  verticalAlign?: Align;
  wrap?: boolean;
  onClick?: TapHandler;
  children?: ReactNode;
}

/** Stands its children below or beside each other. */
export function XBox(props: BoxProps) {
  const { orientation = 'vertical', gap, horizontalAlign, verticalAlign, wrap, onClick } = props;
  return (
    <div
      {...rootProps(props, styles.root)}
      {...tapProps(onClick)}
      data-orientation={orientation}
      data-gap={gap}
      data-x={horizontalAlign}
      data-y={verticalAlign}
      data-wrap={wrap || undefined}
    >
      {onClick ? <InsideTap value>{props.children}</InsideTap> : props.children}
    </div>
  );
}
