import { isServed } from '@mobile/feature-kit';

/** A kind whose module isn't part of the build has no card to open: its tasks would be counted in vain. */
export const isInBuild = (kind: string): boolean =>
  isServed(kind === 'lcm' ? '/audit/lcm' : `/task/${kind}`);
