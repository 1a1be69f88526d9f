import { rootProps } from '../root-props';
import type { RootProps, Step } from '../types';

export interface SpaceProps extends RootProps {
  size: Step;
}

/** Room between two things that stand below each other. */
export function XVSpace({ size, ...rest }: SpaceProps) {
  return (
    <div
      {...rootProps(rest)}
      style={{ flex: 'none', height: `var(--gap-${size})`, ...rest.style }}
    />
  );
}
