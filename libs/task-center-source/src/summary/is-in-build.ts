import { isModuleAvailable } from '@mobile/feature-kit';
import { CENTER_KINDS, type CenterKind } from '../buckets/center-kinds';

/** Without the kind's module there is no card to open, and its tasks are not counted. */
export const isInBuild = (kind: CenterKind): boolean =>
  isModuleAvailable(`/${CENTER_KINDS[kind].center}/${kind}`);
