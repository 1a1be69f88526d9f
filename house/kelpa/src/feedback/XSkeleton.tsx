import { rootProps } from '../root-props';
import type { RootProps, Step } from '../types';
import styles from './XSkeleton.module.css';

/** In px. */
const HEIGHTS: Record<'text' | 'image' | 'tag' | 'icon', Record<Step, number>> = {
  text: { xs: 12, s: 14, m: 16, l: 20, xl: 28 },
  image: { xs: 40, s: 56, m: 72, l: 96, xl: 144 },
  tag: { xs: 18, s: 20, m: 22, l: 26, xl: 32 },
  icon: { xs: 16, s: 20, m: 24, l: 32, xl: 40 },
};
const WIDTHS: Record<Step, string> = { xs: '20%', s: '40%', m: '60%', l: '80%', xl: '100%' };

export interface SkeletonProps extends RootProps {
  type: 'text' | 'image' | 'tag' | 'icon';
  size?: Step;
  /** Part of the width around it, up to all of it. */
  width?: Step;
}

/** Holds the place of what is still loading. */
export function XSkeleton({ type, size = 'm', width, ...rest }: SkeletonProps) {
  const height = HEIGHTS[type][size];
  const defaultWidth = { text: '100%', image: height, tag: height * 3, icon: height }[type];
  return (
    <span
      {...rootProps(rest, styles.root)}
      aria-hidden="true"
      style={{ height, width: width ? WIDTHS[width] : defaultWidth, ...rest.style }}
    />
  );
}
