import { isModuleAvailable } from '@mobile/feature-kit';
import { CENTER_KINDS, type CenterKind } from '../buckets/center-kinds';

/** Whether the build has the kind's module. Without it there is no card to open, and its tasks are not counted. */
export const isInBuild = (kind: CenterKind): boolean =>
  isModuleAvailable(`/${CENTER_KINDS[kind].center}/${kind}`);
