import type { ReactNode } from 'react';
import { XSkeleton } from '../feedback';
import { XBox } from '../layout';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XBody.module.css';

export interface BodyProps extends RootProps {
  /** Fills the height that is left, for what stands in its middle. */
  isFull?: boolean;
  skeleton?: boolean;
  children?: ReactNode;
}

export function XBody(props: BodyProps) {
  const { isFull, skeleton, children } = props;
  return (
    <main
      {...rootProps(props, styles.root)}
      data-full={isFull || undefined}
      aria-busy={skeleton || undefined}
    >
      {skeleton ? <CardSkeletons /> : children}
    </main>
  );
}

const CardSkeletons = () => (
  <XBox gap="m">
    {['first', 'second', 'third', 'fourth', 'fifth'].map((card) => (
      <XSkeleton key={card} type="image" width="xl" />
    ))}
  </XBox>
);
