import type { ReactNode } from 'react';
import { buttonProps, type TapHandler } from '../button-props';
import { ParentTakesTapsContext } from '../parent-takes-taps-context';
import { rootProps } from '../root-props';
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
      {...buttonProps(onClick)}
      data-orientation={orientation}
      data-gap={gap}
      data-x={horizontalAlign}
      data-y={verticalAlign}
      data-wrap={wrap || undefined}
    >
      {/* In a box that takes taps, pictures are no buttons of their own. */}
      {onClick ? (
        <ParentTakesTapsContext value>{props.children}</ParentTakesTapsContext>
      ) : (
        props.children
      )}
    </div>
  );
}
