import { isServed } from '@mobile/feature-kit';
import { CENTER_KINDS, type CenterKind } from '../buckets/center-kinds';

/** A kind whose module isn't part of the build has no card to open: its tasks would be counted in vain. */
export const isInBuild = (kind: CenterKind): boolean =>
  isServed(`/${CENTER_KINDS[kind].category}/${kind}`);
